/** The guilds of the server, and the player's own with his part in it. */
import { weekday } from '../../../src/core/calendar.ts';
import type { AssociationMemberInfo, BackAssociationInfo } from '../../../src/schema/types.ts';
import { crowd, guilds, type Other, ofCrowd, type Player, part, type Rows, rowsOf, weekly } from '../../area.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { role } from '../player/role.ts';
import { personOf, trickster } from '../social/people.ts';

export const duty = { leader: 1, deputy: 2, elite: 3, member: 4 } as const;
/** Whether a leader looks at each application. */
export const audit = { none: 0, needed: 1 } as const;

const VETERAN_GUILD = 1;
/** The id of a guild that the player founds, on whatever server. */
export const FOUNDED = 100;

interface Member {
  userId: number;
  duty: number;
  /** Contribution of a whole week. */
  week: number;
}
interface Settings {
  name: string;
  mark: string;
  /** The colour of the badge, 1 to 4. */
  colour: number;
  exp: number;
  audit: number;
  /** Combat power that it takes to join. */
  power: number;
  manifesto: string;
  /** 1: newcomers are welcomed in the guild's channel. */
  welcome?: number;
}

export const rows: Rows = {
  associationLvConfig: Array.from({ length: 10 }, (_, i) => ({
    id: i + 1,
    lv: i + 1,
    exp: 500 * i * (i + 1),
    propleNum: 7 + 2 * i,
  })),
};

const expOf = (lv: number): number => 500 * (lv - 1) * lv;
const atLevel = (lv: number): number => expOf(lv) + 380 * lv;
const levelOfGuild = (exp: number): number => rowsOf('associationLvConfig').findLast((row) => row.exp <= exp)?.lv ?? 1;

/** The settings of the server's guilds, in the order of `guilds`. One is full; two take anybody at once. */
const known: readonly Omit<Settings, 'name'>[] = [
  { mark: '凌', colour: 1, exp: atLevel(7), audit: audit.needed, power: 100_000, manifesto: '凌霄之上，共赴云阙' },
  { mark: '雪', colour: 2, exp: atLevel(4), audit: audit.none, power: 0, manifesto: '听雪煮酒，随缘而聚' },
  { mark: '桃', colour: 3, exp: atLevel(2), audit: audit.none, power: 0, manifesto: '桃花坞里桃花仙' },
  { mark: '剑', colour: 4, exp: atLevel(3), audit: audit.none, power: 0, manifesto: '一剑在手，新人莫愁' },
  { mark: '遥', colour: 2, exp: atLevel(9), audit: audit.needed, power: 500_000, manifesto: '逍遥天地间' },
  { mark: '海', colour: 1, exp: atLevel(8), audit: audit.needed, power: 0, manifesto: '四海之内皆兄弟' },
];

const weekOf = ofCrowd('guildWeek', (_, random) => 10 * random.between(0, 84));

/** The members of a guild from the crowd. The strongest leads it. */
function crowdIn(guildId: number): Member[] {
  const members = crowd.filter(({ guild, isForeign }) => guild?.id === guildId && !isForeign);
  const posts = [duty.leader, duty.deputy, duty.elite, duty.elite];
  return members.map((other, i) => ({ userId: other.userId, duty: posts[i] ?? duty.member, week: weekOf(other) }));
}
const templateOf = (guildId: number) => ({
  ...known[guildId - 1]!,
  name: guilds[guildId - 1]!.name,
  members: crowdIn(guildId),
});

type Own = Settings & {
  /** 0: the player has no guild. */
  id: number;
  /** When the player has joined; 0: before his first login. */
  since: number;
  duty: number;
  /** All but the player. */
  members: Member[];
  /** User ids. */
  applicants: number[];
};

const none = (): Own => ({
  id: 0,
  since: 0,
  duty: duty.member,
  members: [],
  applicants: [],
  name: '',
  mark: '',
  colour: 1,
  exp: 0,
  audit: audit.none,
  power: 0,
  manifesto: '',
  welcome: 0,
});

function veterans(): Own {
  const { members, ...settings } = templateOf(VETERAN_GUILD);
  // The leader until now becomes the veteran's deputy.
  const others = members.map((it) => (it.duty === duty.leader ? { ...it, duty: duty.deputy } : it));
  const tricky = { userId: trickster.userId, duty: duty.member, week: 90 };
  const applicants = crowd.filter(({ guild, isForeign }) => !guild && !isForeign).slice(1, 5);
  return {
    ...none(),
    ...settings,
    id: VETERAN_GUILD,
    duty: duty.leader,
    members: [...others, tricky],
    applicants: applicants.map(({ userId }) => userId),
  };
}

/** The player's guild. */
export const guildState = part('guild', (player) => (player.isVeteran ? veterans() : none()));
/** The player's contribution of the week. */
export const contribution = weekly('guildContribution', ({ isMidway }) => ({ week: isMidway ? 420 : 0 }));

/** The player enters a guild, as its last member, or founds one. */
export function enterGuild(
  player: Player,
  guildId: number,
  founded?: Pick<Settings, 'name' | 'mark' | 'colour'>,
): void {
  const guild = founded ? { ...none(), ...founded, duty: duty.leader } : { ...none(), ...templateOf(guildId) };
  Object.assign(guildState(player), guild, { id: guildId, since: player.now });
}
export function leaveGuild(player: Player): void {
  Object.assign(guildState(player), none());
  contribution(player).week = 0;
}

/** The player's fellow members, without himself. */
export const membersOf = (player: Player): Other[] => guildState(player).members.map(({ userId }) => personOf(userId));

const ownPower = (player: Player): number => Math.round(powerOfPlayer(player));

// ---- guilds and members as records

const ONLINE = 1;

const asMember = (player: Player, { userId, duty: post, week }: Member): AssociationMemberInfo => {
  const { name, fashion, sexId, power, awayFor, headFrame } = personOf(userId);
  return {
    name,
    userId,
    fashion,
    sex: sexId,
    fightNum: power,
    duty: post,
    // The part of the week's contribution that belongs to the days until now.
    week: Math.floor((week * weekday(player.now)) / 70) * 10,
    state: awayFor ? player.now - awayFor : ONLINE,
    day: 0,
    realm: 0,
    frameId: headFrame,
  };
};
export const asCandidate = (player: Player, userId: number): AssociationMemberInfo =>
  asMember(player, { userId, duty: duty.member, week: 0 });

export function memberList(player: Player): AssociationMemberInfo[] {
  const { members, duty: post } = guildState(player);
  const { week } = contribution(player);
  const { petName: name, dressFashion: fashion, sexId: sex, dressHeadFrame: frameId } = role(player);
  const own = { name, fashion, sex, frameId, userId: player.userId, fightNum: ownPower(player), duty: post, week };
  return [{ ...own, state: ONLINE, day: 0, realm: 0 }, ...members.map((it) => asMember(player, it))];
}

const cardOf = (player: Player, id: number, settings: Settings): BackAssociationInfo => ({
  id,
  name: settings.name,
  serverId: player.server,
  lv: levelOfGuild(settings.exp),
  exp: settings.exp,
  identification: settings.mark,
  manifesto: settings.manifesto,
  rule: '',
  newWord: settings.welcome ?? 0,
  fightNum: settings.power,
  audit: settings.audit,
  colour: settings.colour,
});

export interface GuildOnServer {
  id: number;
  name: string;
  lv: number;
  card: BackAssociationInfo;
  /** How many members the guild has, and their combat power together. */
  members: number;
  fightNum: number;
  leader: { name: string; fashion: number };
}

/** The guild that a player is in now. */
export function guildOf(player: Player, userId: number): { id: number; name: string } | undefined {
  const own = guildState(player);
  const isFellow = userId === player.userId || own.members.some((it) => it.userId === userId);
  if (isFellow) return own.id ? own : undefined;
  const { guild } = personOf(userId);
  return guild?.id === own.id ? undefined : guild;
}

/** All guilds, the strongest first. */
export function guildsOf(player: Player): GuildOnServer[] {
  const own = guildState(player);
  const others = guilds.filter(({ id }) => id !== own.id).map(({ id }) => ({ id, ...templateOf(id) }));
  const all = [...others, ...(own.id ? [own] : [])].map((guild): GuildOnServer => {
    const people = guild.members.map(({ userId }) => personOf(userId));
    const first = guild.members.find((it) => it.duty === duty.leader);
    const isOwn = guild === own;
    const { petName, dressFashion } = role(player);
    const power = people.reduce((sum, it) => sum + it.power, 0);
    const card = cardOf(player, guild.id, guild);
    return {
      id: guild.id,
      name: guild.name,
      lv: card.lv,
      card,
      members: people.length + Number(isOwn),
      fightNum: power + (isOwn ? ownPower(player) : 0),
      leader: first ? personOf(first.userId) : { name: petName, fashion: dressFashion },
    };
  });
  return all.sort((a, b) => b.fightNum - a.fightNum);
}
export const ownGuild = (player: Player): GuildOnServer | undefined =>
  guildsOf(player).find(({ id }) => id === guildState(player).id);
