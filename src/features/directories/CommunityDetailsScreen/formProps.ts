import type { EDirectoryType } from '../../../constants';
import type { Directory } from '../../../types';
import type { DetailsHeader } from './DetailsLayout';

type FormProps = { header: DetailsHeader; reservedCommunityNames: (string | undefined)[] };

export type AddFormProps = FormProps & { parentDir: number; type: EDirectoryType };

export type EditFormProps = FormProps & { directory: Directory; isDeletable: boolean };
