import type { IconName } from '../../../components';
import { EIrlSubType, EToolType, RouteConstants } from '../../../constants';
import { invitationQuestion, navigate } from '../../../routing';
import { ChatType, DefaultChatSubtype, type GroupChat, type KnownUser } from '../../../types';
import { careFlow } from '../careFlow';

const routes = RouteConstants.private;

/** Where a share sheet was opened. */
export type ShareContext = {
  /** By the tab bar's plus button. */
  isGlobal: boolean;
  chat?: Pick<GroupChat, 'id' | 'type' | 'defaultChatSubtype' | 'directory'>;
  self: Pick<KnownUser, 'id' | 'familyName' | 'profilePhotoUrl'>;
};

type ShareOption = {
  title: string;
  subtitle?: string;
  /** Without one, the option shows the own family. */
  icon?: IconName;
  isShown: (context: ShareContext) => boolean;
  /** Runs once the sheet has closed. */
  choose: (context: ShareContext) => Promise<void>;
};

type ShareSection = { title: string; options: readonly ShareOption[] };

const subtypesWithEvents = new Set<DefaultChatSubtype | null | undefined>([
  DefaultChatSubtype.COMMUNITY,
  DefaultChatSubtype.FREEFORM,
  DefaultChatSubtype.OPT_OUT_COMMUNITY_CHAT,
]);

const isGlobal = (context: ShareContext) => context.isGlobal;
const allowsEvents = ({ chat }: ShareContext) =>
  chat?.type === ChatType.DEFAULT && subtypesWithEvents.has(chat.defaultChatSubtype);
const isCommunityChat = ({ chat }: ShareContext) => chat?.defaultChatSubtype === DefaultChatSubtype.COMMUNITY;

const careOption = (title: string, icon: IconName, toolType: keyof typeof careFlow): ShareOption => ({
  title,
  icon,
  isShown: allowsEvents,
  choose: ({ chat }) => {
    const { name, params } = careFlow[toolType](chat?.id);

    return navigate(name, params);
  },
});

const sections: readonly ShareSection[] = [
  {
    title: 'Shared calendar',
    options: [
      {
        title: 'Host an Event',
        subtitle: 'choose participants, get RSVPs',
        isShown: context => isGlobal(context) || allowsEvents(context),
        choose: ({ self, chat }) =>
          navigate(routes.CHAT_BASED_EVENT_CREATION, {
            eventFor: { id: self.id, name: self.familyName, photoUrl: self.profilePhotoUrl, type: 'F' },
            groupChatId: chat?.id,
            irlSubtype: EIrlSubType.FAMILY_GATHERING,
          }),
      },
      {
        title: 'Add a Community FYI',
        subtitle: 'keep everyone up-to-date',
        icon: 'Fyi',
        isShown: context => isGlobal(context) || isCommunityChat(context),
        choose: ({ chat }) =>
          navigate(routes.COMMUNITY_FYI_FORM, { directoryId: chat?.directory ?? undefined }),
      },
      {
        title: 'Import Google calendar',
        subtitle: 'bulk add FYIs from school/club calendar',
        icon: 'AddToCalendar',
        isShown: isGlobal,
        choose: () => navigate(routes.IMPORT_GOOGLE_CALENDAR),
      },
    ],
  },
  {
    title: 'Community',
    options: [
      {
        title: 'Invite families',
        icon: 'AddParticipant',
        isShown: isGlobal,
        choose: () =>
          navigate(routes.DIRECTORY_SELECTION, {
            onActionCallBack: ({ id }, navigation) =>
              navigation.navigate(routes.INVITE_FAMILIES_YOURSELF_SLIDE_FROM_RIGHT, { directoryId: id }),
            ...invitationQuestion,
            shouldGoBackOnRightPress: true,
          }),
      },
      {
        title: 'Create a new community',
        icon: 'Tandrel',
        isShown: isGlobal,
        choose: () => navigate(routes.NEW_COMMUNITY_PREVIEW, { isClosable: true }),
      },
    ],
  },
  {
    title: 'Childcare',
    options: [
      careOption('Ask for care', 'Sos', EToolType.CARE_ASK),
      careOption('Offer care', 'Gift', EToolType.CARE_OFFER),
      careOption('Swap care', 'HeartHandshake', EToolType.CARE_SWAP),
    ],
  },
];

/** The sections that have something to offer there, from the top. */
export const getShareSections = (context: ShareContext): ShareSection[] =>
  sections
    .map(({ title, options }) => ({ title, options: options.filter(({ isShown }) => isShown(context)) }))
    .filter(({ options }) => options.length > 0);
