export { DocumentIcon } from './DocumentIcon';
export { DocumentViewer } from './DocumentViewer';
export { PdfLightBox } from './PdfLightBox';
export { PdfViewer } from './PdfViewer';
export { openNoEarlierFile, useFileOpener } from './useFileOpener';
export { Video } from './Video';
export { WebViewer } from './WebViewer';
