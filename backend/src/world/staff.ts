import { settings } from '../../../src/config/settings';

const [persona = 9001, communityTeam = 9002] = settings.stagingAdminUsers;

/** Accounts of the people behind the app, and of its assistant. They belong to no community. */
export const staff = { persona, communityTeam, assistant: 9003 };

/** Those who may post as administrators. */
export const isAdministrator = (household: number) => settings.stagingAdminUsers.includes(household);
