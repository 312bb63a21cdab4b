import { Text } from '../../../components';

type Named = readonly { name: string }[];

export type Members = { children: Named; adults: Named };

export const NameList = ({ label, members }: { label: string; members: Named }) => (
  <Text variant="default" selectable>
    <Text color="lightBrown" text={`${label}: `} />
    {members.map(({ name }) => name).join(', ')}
  </Text>
);
