/*
 * Creates the sample households with their adults, children, roles and memberships, and after them
 * an invited family and the staff accounts. The table names communities in words, and addFamily
 * resolves these to ids, so the communities must be there first. Within a family the household
 * comes first, then adults, then children, and last the memberships. The first adult is special:
 * roles, the given phone number and the visible contact details go to that person, who also acts
 * for the family elsewhere in the sample data.
 */
import { drawnPath } from '../../pictures/drawnPath';
import { cutAddress } from '../../pictures/hexagon';
import { EDirectoryRole, EUserDataSource, FamilyMemberType } from '../../records';
import type { Actor } from '../chats';
import { mediaAddress } from '../files';
import { addHousehold, joinCommunity } from '../households';
import { addMember } from '../members';
import { staff } from '../staff';
import type { Household, World } from '../world';
import { communityNamed } from './communities';
import { daysAgo } from './times';

/**
 * The root is needed where several communities share a name, as "Staff" and "Administrators" do.
 * It must be the direct parent.
 */
type Role = [type: EDirectoryRole, community: string, root?: string];

/**
 * "born" is a year and a month. The names under "in" are looked up without a root, so they must be
 * unique among the communities to hit the right one.
 */
type Child = { name: string; born: string; in: string[] };

type SampleFamily = {
  /**
   * Also the key for familyNamed, which returns the first match, so a second family of the same
   * name could not be found.
   */
  name: string;
  /** The first one has the number given, the others have the next free ones. */
  adults: string[];
  /**
   * Gives the first adult a fixed number. Without it that adult takes one from the counter too.
   */
  phone?: string;
  children?: Child[];
  /** Held by the first adult. */
  roles?: Role[];
  /** Communities that no child explains. */
  also?: [community: string, root?: string][];
  /**
   * Spread over the defaults of the new household, so it can replace the time zone or the active
   * state as well.
   */
  profile?: Partial<Household>;
  /**
   * Leaves out the household's picture only; its members still get theirs.
   */
  hasNoPicture?: boolean;
  /** Skin colour of the drawn faces, from light (0) to dark (5). */
  tone?: number;
};

const { PARENT_LEADER, AI_BUDDY, ADMIN_ROOT, STAFF_ROOT, STAFF_TERMINAL } = EDirectoryRole;

const maplewood = 'Maplewood Elementary';
const harborLane = 'Harbor Lane Preschool';
/**
 * Shared by several staff members. A role alone does not make the household a member, so each of
 * them repeats the community under "also".
 */
const maplewoodStaff: Role = [STAFF_TERMINAL, 'Staff', maplewood];

/**
 * The order counts: numbers are handed out from top to bottom, so an adult added in the middle
 * shifts the numbers of those who come after. New families go at the end if existing numbers must
 * stay.
 */
const families: SampleFamily[] = [
  {
    name: 'Marchetti',
    tone: 1,
    phone: '+12003000001',
    adults: ['Elena', 'Davide'],
    children: [
      { name: 'Sofia', born: '2020-03', in: ['Sunflowers'] },
      { name: 'Luca', born: '2018-06', in: ['Room 9'] },
    ],
    roles: [
      [PARENT_LEADER, 'Sunflowers'],
      [ADMIN_ROOT, 'Administrators', maplewood],
    ],
    also: [['Administrators', maplewood]],
    profile: {
      allMembersListed: true,
      pets: 'Two rabbits, Basil and Pepe',
      askUsAbout: 'Running the school garden',
      joinUsIn: 'Sunday bike rides along the river',
      canHelpWith: 'Late pick-ups on Tuesdays and Thursdays',
      sicknessPolicy: ['Runny nose'],
      homeAddress: { approximateAddress: 'Near the library on Maple Street' },
    },
  },
  {
    name: 'Osei',
    tone: 5,
    phone: '+12003000002',
    adults: ['Abena', 'Marcus'],
    children: [{ name: 'Nia', born: '2020-01', in: ['Sunflowers', 'Minnows'] }],
    profile: { noPets: true, pets: '', joinUsIn: 'Board games on rainy days' },
  },
  {
    name: 'Lindholm',
    phone: '+12003000003',
    adults: ['Karin', 'Mattias'],
    children: [{ name: 'Tilda', born: '2020-05', in: ['Sunflowers'] }],
    roles: [[AI_BUDDY, 'Sunflowers']],
    profile: { canHelpWith: 'Reading the long e-mails so that you don’t have to' },
  },
  {
    name: 'Nguyen-Walsh',
    tone: 2,
    phone: '+12003000004',
    adults: ['Linh', 'Conor'],
    children: [
      { name: 'Theo', born: '2019-04', in: ['Room 5', 'Dolphins'] },
      { name: 'Maeve', born: '2020-07', in: ['Ladybugs', 'Minnows'] },
      { name: 'Quinn', born: '2021-09', in: ['Otters'] },
      { name: 'Ivy', born: '2022-11', in: ['Starfish'] },
    ],
    profile: { allMembersListed: true, pets: 'A dog called Biscuit', askUsAbout: 'Fitting four car seats' },
  },
  {
    name: 'Haddad',
    tone: 3,
    phone: '+12003000005',
    adults: ['Rania'],
    children: [{ name: 'Yusuf', born: '2017-02', in: ['Room 12'] }],
    roles: [
      [PARENT_LEADER, 'Room 12'],
      [ADMIN_ROOT, 'Administrators', 'Alder Creek School'],
    ],
    also: [['Administrators', 'Alder Creek School']],
    profile: { dataSource: EUserDataSource.NEW_DIRECTORY_CREATION },
  },

  // Sunflowers
  {
    name: 'Okonkwo',
    tone: 5,
    adults: ['Adaeze', 'Tobias'],
    children: [{ name: 'Kamsi', born: '2020-04', in: ['Sunflowers'] }],
  },
  { name: 'Jansen', adults: ['Femke'], children: [{ name: 'Bram', born: '2020-02', in: ['Sunflowers'] }] },
  {
    name: 'Castillo',
    tone: 3,
    adults: ['Marisol', 'Andrés'],
    children: [
      { name: 'Camila', born: '2020-06', in: ['Sunflowers'] },
      { name: 'Mateo', born: '2022-08', in: ['Starfish'] },
    ],
    profile: { joinUsIn: 'Tamales every December' },
  },
  {
    name: 'Seo',
    tone: 2,
    adults: ['Hana', 'Eric'],
    children: [{ name: 'Mina', born: '2019-12', in: ['Sunflowers', 'Minnows'] }],
  },
  {
    name: 'Brennan',
    adults: ['Aoife', 'Claire'],
    children: [{ name: 'Rory', born: '2020-03', in: ['Sunflowers'] }],
  },
  {
    name: 'Mehta',
    tone: 4,
    adults: ['Kavita', 'Rohan'],
    children: [
      { name: 'Anaya', born: '2020-05', in: ['Sunflowers'] },
      { name: 'Vihaan', born: '2018-09', in: ['Room 9'] },
    ],
  },
  {
    name: 'Abdi',
    tone: 5,
    adults: ['Hodan'],
    children: [{ name: 'Ayan', born: '2020-01', in: ['Sunflowers'] }],
    hasNoPicture: true,
  },

  // Ladybugs
  {
    name: 'Fischer',
    adults: ['Jonas', 'Miriam'],
    children: [{ name: 'Emil', born: '2020-02', in: ['Ladybugs'] }],
    roles: [[PARENT_LEADER, 'Ladybugs']],
  },
  {
    name: 'Tamura',
    tone: 2,
    adults: ['Emi', 'Scott'],
    children: [{ name: 'Kenji', born: '2020-04', in: ['Ladybugs', 'Minnows'] }],
  },
  {
    name: 'Rivera',
    tone: 3,
    adults: ['Paola'],
    children: [{ name: 'Joaquín', born: '2020-06', in: ['Ladybugs'] }],
  },
  {
    name: 'Kowalczyk',
    adults: ['Ania', 'Marek'],
    children: [{ name: 'Zosia', born: '2020-01', in: ['Ladybugs'] }],
    hasNoPicture: true,
  },

  // 1st and 2nd grade
  {
    name: 'Boateng',
    tone: 5,
    phone: '+12003000006',
    adults: ['Esi', 'Yaw'],
    children: [{ name: 'Kwame', born: '2019-03', in: ['Room 4'] }],
  },
  {
    name: 'Silveira',
    tone: 3,
    adults: ['Joana'],
    children: [{ name: 'Tomás', born: '2019-05', in: ['Room 4', 'Dolphins'] }],
  },
  {
    name: 'Petersen',
    adults: ['Anders', 'Holly'],
    children: [{ name: 'Freja', born: '2019-01', in: ['Room 4'] }],
  },
  {
    name: 'Pillai',
    tone: 4,
    adults: ['Deepa', 'Arun'],
    children: [{ name: 'Meera', born: '2019-02', in: ['Room 4'] }],
  },
  {
    name: 'Yildiz',
    tone: 2,
    adults: ['Selin', 'Emre'],
    children: [{ name: 'Defne', born: '2019-06', in: ['Room 5'] }],
    roles: [[PARENT_LEADER, 'Room 5']],
  },
  {
    name: 'Moreau',
    tone: 1,
    adults: ['Camille'],
    children: [{ name: 'Basile', born: '2019-04', in: ['Room 5'] }],
  },
  {
    name: 'Garrity',
    adults: ['Beth', 'Nate'],
    children: [{ name: 'Wes', born: '2019-02', in: ['Room 5', 'Dolphins'] }],
  },
  {
    name: 'Adeyemi',
    tone: 5,
    adults: ['Folake', 'Gbenga'],
    children: [{ name: 'Tunde', born: '2018-03', in: ['Room 9', 'Dolphins'] }],
    roles: [[AI_BUDDY, 'Room 9']],
  },
  { name: 'Larsson', adults: ['Ebba'], children: [{ name: 'Otto', born: '2018-05', in: ['Room 9'] }] },
  {
    name: 'Zhao',
    tone: 2,
    adults: ['Mei', 'Kevin'],
    children: [{ name: 'Lily', born: '2018-01', in: ['Room 9', 'Dolphins'] }],
    roles: [[AI_BUDDY, 'Room 9']],
  },
  {
    name: 'Redhawk',
    tone: 3,
    adults: ['Dana', 'Joe'],
    children: [{ name: 'Wren', born: '2018-07', in: ['Room 9'] }],
    hasNoPicture: true,
  },

  // Preschool
  {
    name: 'Novotny',
    adults: ['Petra', 'Ondra'],
    children: [{ name: 'Ela', born: '2022-09', in: ['Starfish'] }],
    roles: [[PARENT_LEADER, 'Starfish']],
  },
  {
    name: 'Mokoena',
    tone: 5,
    adults: ['Lerato'],
    children: [{ name: 'Thabo', born: '2022-10', in: ['Starfish'] }],
  },
  {
    name: 'Byrne',
    adults: ['Sinéad', 'Paul'],
    children: [{ name: 'Oisín', born: '2022-12', in: ['Starfish'] }],
  },
  {
    name: 'Iyer',
    tone: 4,
    adults: ['Lakshmi', 'Dev'],
    children: [{ name: 'Tara', born: '2021-10', in: ['Otters'] }],
  },
  {
    name: 'Lefebvre',
    tone: 1,
    adults: ['Inès', 'Hugo'],
    children: [{ name: 'Margot', born: '2021-11', in: ['Otters'] }],
  },
  {
    name: 'Santana-Ruiz',
    tone: 3,
    adults: ['Gabriela', 'Luz'],
    children: [{ name: 'Nico', born: '2021-12', in: ['Otters'] }],
  },
  {
    name: 'Haas',
    tone: 1,
    adults: ['Viktor'],
    children: [{ name: 'Lotte', born: '2021-08', in: ['Otters'] }],
  },

  // Swimmers from other schools
  {
    name: 'Kalani',
    tone: 3,
    adults: ['Noelani', 'Ben'],
    children: [{ name: 'Keoni', born: '2018-08', in: ['Dolphins'] }],
  },
  {
    name: 'Walker',
    tone: 4,
    adults: ['Tasha'],
    children: [{ name: 'Imani', born: '2020-08', in: ['Minnows'] }],
  },

  // Staff
  {
    name: 'Whitcomb',
    tone: 1,
    adults: ['Ruth'],
    roles: [[STAFF_ROOT, maplewood], maplewoodStaff],
    also: [['Staff', maplewood]],
  },
  {
    name: 'Arroyo',
    tone: 2,
    adults: ['Inés'],
    roles: [[STAFF_TERMINAL, 'Sunflowers'], maplewoodStaff],
    also: [['Sunflowers'], ['Staff', maplewood]],
  },
  {
    name: 'Tomlin',
    adults: ['Greg'],
    roles: [[STAFF_TERMINAL, 'Room 5'], maplewoodStaff],
    also: [['Room 5'], ['Staff', maplewood]],
  },
  {
    name: 'Adler',
    tone: 1,
    adults: ['Naomi'],
    roles: [[STAFF_ROOT, harborLane]],
    also: [['Staff', harborLane]],
  },
  {
    name: 'Dunne',
    adults: ['Orla'],
    roles: [
      [STAFF_TERMINAL, 'Minnows'],
      [STAFF_TERMINAL, 'Dolphins'],
    ],
    also: [['Minnows'], ['Dolphins']],
  },
];

/**
 * Returns a function with its own counter, so a second call to phones would hand out the same
 * numbers again.
 */
const phones = () => {
  // The first call adds one before returning, which gives +12003001000 to Davide and +12003001001
  // to Marcus. The numbers fixed by hand lie below this range and so cannot collide with it.
  let last = 12003000999;
  return () => `+${(last += 1)}`;
};

/**
 * The tone is split off because it only steers the drawings. The caller passes the phone counter
 * in, so that it runs on from family to family.
 */
export const addFamily = (world: World, { tone = 0, ...family }: SampleFamily, nextPhone: () => string) => {
  // One moment for the whole family: onboarding and the creation of its members share it.
  const onboardedTs = daysAgo(world, 90);
  const household = addHousehold(world, {
    familyName: family.name,
    isActive: true,
    timezone: 'America/Los_Angeles',
    ...family.profile,
  });
  Object.assign(household.flags, { hasFinishedFamilyMembers: true, hasOnboarded: true, onboardedTs });
  // The drawing is derived from the household's id, so it can only be set once the household
  // exists.
  if (!family.hasNoPicture) household.profilePhotoUrl = mediaAddress(drawnPath.family(household.id, tone));

  // Resolved before any adult is added, so an unknown community name throws before the household
  // has members.
  const roles = (family.roles ?? []).map(([type, name, root]) => ({
    type,
    directory: communityNamed(world, name, root).id,
  }));
  // Both addresses lead to the same drawing, once cut to shape and once whole. It depends on the
  // member's id, which is why it is assigned after addMember.
  const picture = (id: number) => ({
    photoUrl: cutAddress(mediaAddress(drawnPath.member(id, tone))),
    originalPhotoUrl: mediaAddress(drawnPath.member(id, tone)),
  });

  // Only index 0 gets the roles, the family's fixed number and visible contact details. The others
  // have an empty role list and stay hidden on the profile.
  family.adults.forEach((name, index) => {
    // NFD splits an accented letter into the plain letter and its mark, and the replacement then
    // drops the mark: "Andrés" gives "andres". Without the split the whole letter would go and
    // leave "andrs". The hyphen in "Nguyen-Walsh" is kept.
    const address = `${name}.${family.name}@example.com`.normalize('NFD').replace(/[^\w.@-]/g, '');
    // nextPhone is called only when no fixed number applies, so a family with its own number uses
    // up none for its first adult.
    const member = addMember(world, household, {
      name,
      lastName: family.name,
      approvedPhone: (index === 0 && family.phone) || nextPhone(),
      phoneHasAccountAccess: true,
      phoneIsVisibleOnProfile: index === 0,
      createdTs: onboardedTs,
      directoryRoles: index === 0 ? roles : [],
    });
    member.profileEmail = { email: address.toLowerCase(), isVisibleOnProfile: index === 0, isVerified: true };
    Object.assign(member, picture(member.id));
  });
  // Children come after the adults, because parent takes the first member of the household as the
  // one who speaks for it.
  for (const { name, born, in: communities } of family.children ?? []) {
    // Completes the birth month to a date on the first: "2020-03" becomes "2020-03-01". A child's
    // directories are those of that child alone, while the household joins the communities of all
    // its children.
    const member = addMember(world, household, {
      type: FamilyMemberType.CHILD,
      name,
      dateOfBirth: `${born}-01`,
      createdTs: onboardedTs,
      directories: communities.map(community => communityNamed(world, community).id),
    });
    Object.assign(member, picture(member.id));
  }

  // A set of ids, so that siblings in one community, or a community that also stands under "also",
  // lead to a single membership. For Marchetti it holds Sunflowers, Room 9 and Maplewood's
  // administrators.
  const communities = new Set([
    ...(family.children ?? []).flatMap(child => child.in.map(name => communityNamed(world, name).id)),
    ...(family.also ?? []).map(([name, root]) => communityNamed(world, name, root).id),
  ]);
  for (const id of communities) joinCommunity(world, household, id, daysAgo(world, 90));
};

/**
 * Searches all households, including invited ones and staff accounts, and throws on an unknown
 * name so that a typo in the sample data shows at once.
 */
export const familyNamed = (world: World, name: string): Household => {
  const found = [...world.households.values()].find(({ familyName }) => familyName === name);
  if (!found) throw new Error(`The sample community has no family "${name}".`);
  return found;
};

/** The adult who writes and answers for the family. */
export const parent = (household: Household) => household.members[0]?.id;

/**
 * The member is undefined for a household without people, such as the assistant's account.
 */
export const actorOf = (household: Household): Actor => ({ household, member: parent(household) });

/** The invitation lies a few days back and nobody has signed in yet. */
const addInvitedFamily = (world: World) => {
  // Sets neither the active state nor the onboarding flags that addFamily sets. The inviting
  // family must exist already, or the lookup throws.
  const household = addHousehold(world, {
    familyName: 'Dimitrova',
    dataSource: EUserDataSource.INVITE,
    createdBy: familyNamed(world, 'Marchetti').id,
  });
  // The number is written out, not taken from the counter, so it stays the same when families are
  // added to the table.
  addMember(world, household, {
    name: 'Mila',
    lastName: 'Dimitrova',
    approvedPhone: '+12003000010',
    phoneHasAccountAccess: true,
    phoneIsVisibleOnProfile: false,
    createdTs: daysAgo(world, 4),
  });
  // Uses the same age as the member, so that joining and invitation fall together.
  joinCommunity(world, household, communityNamed(world, 'Sunflowers').id, daysAgo(world, 4));
};

/** The family set this school up itself, and its calendar is still to come. */
const handOverAlderCreek = (world: World) => {
  // Needs the family and the communities in place. The creator is the household's id, not that of
  // a member.
  const { id: creator } = familyNamed(world, 'Haddad');
  const root = communityNamed(world, 'Alder Creek School');
  const grade = communityNamed(world, '3rd grade');
  const room = communityNamed(world, 'Room 12');
  // Each level holds its own creator, so school, grade and room are set one by one. The
  // administrators' group is left as it was.
  for (const community of [root, grade, room]) community.directoryCreator = creator;
  room.enableCalendarNux = true;
};

const addStaff = (world: World) => {
  // Staff households take their ids from the staff constants instead of drawing new ones, because
  // other code refers to them by these ids.
  const addAccount = (id: number, familyName: string, picture: string, hasPerson: boolean) => {
    const household = addHousehold(world, { id, familyName, isActive: true });
    if (hasPerson) addMember(world, household, { name: familyName });
    household.profilePhotoUrl = mediaAddress(picture);
  };
  addAccount(staff.persona, 'Pindle', drawnPath.family(staff.persona, 3), true);
  addAccount(staff.communityTeam, 'Maren', drawnPath.family(staff.communityTeam, 1), true);
  // The assistant is an account without a person: it has no member and shows a scene instead of
  // drawn faces.
  addAccount(staff.assistant, 'Quillet', drawnPath.scene('quillet'), false);
};

/**
 * The table goes first, since the next two steps look up Marchetti and Haddad in it. A single
 * counter serves all its families, so no number is given out twice.
 */
export const addFamilies = (world: World) => {
  const nextPhone = phones();
  for (const family of families) addFamily(world, family, nextPhone);
  addInvitedFamily(world);
  handOverAlderCreek(world);
  addStaff(world);
};
