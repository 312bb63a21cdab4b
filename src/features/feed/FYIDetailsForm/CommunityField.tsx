import { useEffect } from 'react';
import { useController } from 'react-hook-form';

import { useAppSelector, useParameterizedSelector } from '../../../store';
import type { ResolvedFyi } from '../../../store/model';
import { select } from '../../../store/selectors';
import { CommunityPicker, Note, SectionTitle } from '../formParts';
import type { FyiForm } from './formValues';

type Props = {
  form: FyiForm;
  /** A draft stays within its own school. */
  draft: ResolvedFyi | null;
  isFixed: boolean;
};

export const CommunityField = ({ form, draft, isFixed }: Props) => {
  const { field } = useController({ control: form.control, name: 'directory' });
  const chosen = useParameterizedSelector(select.selfUser.directoryById, field.value);
  const name = useParameterizedSelector(select.selfUser.communityName, chosen);
  const joined = useAppSelector(select.selfUser.directories);
  const root = useParameterizedSelector(select.selfUser.rootForDirectoryId, draft?.directory?.id ?? 0);
  const tree = useParameterizedSelector(select.selfUser.allDirectoriesInTree, root?.id ?? 0);
  const administered = useAppSelector(state =>
    select.selfUser.eligibleDirectoriesNotPartOf(state, true, root?.id),
  );
  const isGone = !!field.value && !chosen;
  useEffect(() => {
    if (isGone) field.onChange(null);
  }, [field, isGone]);
  if (joined.length === 1) return null;

  return (
    <>
      <SectionTitle text="Community" />
      <CommunityPicker
        directories={[...(draft ? tree : joined), ...administered]}
        chosen={chosen}
        onChoose={field.onChange}
        disabled={isFixed}
      />
      {chosen?.isMacroDir && <Note text={`Note: The FYI will be added to all communities in ${name}`} />}
    </>
  );
};
