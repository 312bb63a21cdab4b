import { createElement } from 'react';

import { Icons } from '../Icons';

const icons = new Map([
  ['doc', Icons.Doc],
  ['docx', Icons.Docx],
  ['xls', Icons.Xls],
  ['xlsx', Icons.Xlsx],
]);

/** Only Word and Excel documents have one. */
export const DocumentIcon = ({ extension }: { extension: string }) => {
  const icon = icons.get(extension);

  return icon ? createElement(icon, { width: 48, height: 48 }) : null;
};
