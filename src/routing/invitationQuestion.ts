/** The params with which the community picker asks before an invitation. */
export const invitationQuestion = {
  headerText: 'Invite a family',
  description: 'Which community do you want to add this family to?',
  actionText: 'Next',
  includeOnlyAllowedInvitationsTerminals: true,
};
