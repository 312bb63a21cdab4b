import { FamilyMemberAction } from '../../../store/actions';
import type { FamilyMember } from '../../../types';

/** Whether a child is to belong to a community. */
export type CommunityChoice = { directoryId: number; value: boolean };

export const isInCommunity = (child: FamilyMember | undefined, directoryId: number) =>
  !!child?.directories?.includes(directoryId);

/** A later choice for a community takes the place of the earlier one. */
export const withChoice = (choices: readonly CommunityChoice[], choice: CommunityChoice) => [
  ...choices.filter(({ directoryId }) => directoryId !== choice.directoryId),
  choice,
];

/** The choices that are not so already. */
export const changesFor = (child: FamilyMember | undefined, choices: readonly CommunityChoice[]) =>
  choices.filter(({ directoryId, value }) => value !== isInCommunity(child, directoryId));

/** One action for each difference. */
export const membershipActions = (child: FamilyMember, choices: readonly CommunityChoice[]) =>
  changesFor(child, choices).map(({ directoryId, value }) =>
    value
      ? FamilyMemberAction.addDirectoryForAChild(child.id, directoryId)
      : FamilyMemberAction.removeDirectoryForAChild(child.id, directoryId),
  );
