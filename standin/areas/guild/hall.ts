/** The guild list, founding and joining; then the hall: builds, members, newcomers, recruiting, settings, leaving. */
import { PLAIN_SETTINGS, settingKind } from '../../../src/game/guild/hall/settings.ts';
import {
  answer,
  atLogin,
  book,
  crowd,
  daily,
  grant,
  inLogin,
  MINUTE,
  onTime,
  type Player,
  pay,
  type Rows,
  refuse,
  rowsOf,
  setting,
  startOfDay,
} from '../../area.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { checkMark, checkName } from '../common/typed.ts';
import { role } from '../player/role.ts';
import { conversation, personOf, saying } from '../social/people.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { beastsOf } from './beasts.ts';
import {
  asCandidate,
  audit,
  contribution,
  duty,
  enterGuild,
  FOUNDED,
  guildState,
  guildsOf,
  leaveGuild,
  memberList,
  membersOf,
  ownGuild,
} from './guilds.ts';

/**
 * Lets the player find, join or found a guild and then run it: daily builds, posts, applicants,
 * invitations, settings and chat. The guild itself is kept in guildState, the week's share in
 * contribution, and the day's limits in today. An open guild, a leader's late answer and founding
 * all lead through enterGuild and then pushDuties, which tells the listeners in onGuildJoined. A
 * late answer is settled by hearLeader, at the login or when its time comes. Requests check rights
 * and limits first, then take payment, and change the guild last.
 */
const GUILD_LIST = 31702;
const GUILD_JOIN = 31703;
const GUILD_FOUND = 31705;
const GUILD_MSG = 31706;
const GUILD_BUILD_MSG = 31707;
const GUILD_BUILD = 31708;
const GUILD_RECRUIT_MSG = 31709;
const GUILD_RECRUIT = 31710;
const GUILD_APPLY = 31711;
const GUILD_AGREE = 31713;
const GUILD_IGNORE = 31714;
const GUILD_MANAGE = 31715;
const GUILD_OUT = 31716;
const GUILD_SET = 31717;
const ALL_NAME_BIAOSHI = 31730;

const APPLICATIONS = 5;
const RECOMMENDED = 6;

/**
 * buildNum says which build of the day a row is for, so the number of rows is also the daily
 * limit. The cost '0' marks the free first build. EXP_OF_BUILD below runs parallel to these rows
 * and has to grow with them.
 */
export const rows: Rows = {
  associationBuildConfig: [
    { id: 1, buildNum: 1, award: '18:1:100#2:1:10000', cost: '0' },
    { id: 2, buildNum: 2, award: '18:1:200#2:1:20000', cost: '1:1:30' },
    { id: 3, buildNum: 3, award: '18:1:300#2:1:30000', cost: '1:1:60' },
  ],
  gameConfig: Object.entries({
    association_recruit_num: 5,
    association_found_cost: '1:1:300',
    association_name_cost: '1:1:500',
    association_mark_cost: '1:1:200',
  }).map(([name, value]) => ({ name, value: String(value) })),
};
/** What each build of a day adds to the guild's experience and to the week's contribution. */
const EXP_OF_BUILD = [30, 60, 90];

/**
 * builds holds the time of each build, recruits the ids of invited users, and applied the ids of
 * guilds in the order of application, on which hearLeader relies.
 */
const today = daily('guildToday', () => ({
  builds: [] as number[],
  recruits: [] as number[],
  applied: [] as number[],
  /** When the leader of a guild answers the last application, in ms; 0: none waits. */
  answerAt: 0,
}));
/** How long a leader takes to answer an application. He accepts everybody. */
const LEADERS_PAUSE = 2 * MINUTE;

export const mustBeIn = (player: Player): void => {
  if (!guildState(player).id) refuse('你还没有公会');
};
function mustManage(player: Player): void {
  mustBeIn(player);
  // A smaller number is a higher post, so this lets the leader (1) and the deputies (2) pass.
  if (guildState(player).duty > duty.deputy) refuse('权限不足');
}

// ---- at the login

inLogin((player) => {
  // An answer that came due while the player was away is settled first, so that the login data
  // already names the new guild.
  hearLeader(player);
  return { userModel: { association: guildState(player).id } };
});

function stateOf(player: Player) {
  // Without a guild the association field is left out altogether, and the numbers are 0.
  const guild = ownGuild(player);
  return {
    ...(guild && { association: guild.card }),
    factionBoss: guild ? beastsOf(player) : [],
    associationFightNum: guild?.fightNum ?? 0,
    schoolMemberNum: guild?.members ?? 0,
  };
}
atLogin(1000238, stateOf);
atLogin(1000301, (player) => ({
  associationMember: guildState(player).id ? memberList(player) : [],
  associationFightNum: ownGuild(player)?.fightNum ?? 0,
}));
book('guild', (player) => {
  const { id, duty: post, mark } = guildState(player);
  return id ? [id, post, mark, memberList(player).length] : [0];
});

// ---- the list of guilds

answer(GUILD_LIST, (_, player) => ({
  associationList: guildsOf(player).map(({ card }) => card),
  checkNum: APPLICATIONS - today(player).applied.length,
  schoolCountMap: guildsOf(player).map(({ id, members: num }) => ({ id, num })),
}));

answer(GUILD_JOIN, ({ id }, player) => {
  const guild = guildsOf(player).find((it) => it.id === id) ?? refuse('公会不存在');
  const { applied } = today(player);
  // The limit follows from the guild's level: 7 members at level 1 and 2 more per level, so 13 at
  // level 4.
  const most = rowsOf('associationLvConfig').find(({ lv }) => lv === guild.lv)?.propleNum ?? 0;
  if (guildState(player).id) refuse('你已经有公会了');
  if (guild.members >= most) refuse('公会人数已满');
  if (applied.length >= APPLICATIONS) refuse('今日申请次数已用完');
  // The same guild is refused only while an answer is pending. Afterwards the player may apply to
  // it again, within the day's limit.
  if (today(player).answerAt && applied.includes(id)) refuse('已经申请过了');
  // fightNum on the card is the power that the guild asks of newcomers, unlike guild.fightNum,
  // which is the strength of its members together.
  if (powerOfPlayer(player) < guild.card.fightNum) refuse('战力不足');
  applied.push(id);
  // There is one answer time for all applications, so each new one puts it off: after applying at
  // 10:00 and at 10:01, the player is answered at 10:03, by the second guild. A guild without
  // audit takes him at once, yet this also uses up an application.
  if (guild.card.audit === audit.needed) today(player).answerAt = player.now + LEADERS_PAUSE;
  else {
    enterGuild(player, id);
    player.pushAfter(1000238, stateOf(player));
    pushDuties(player);
  }
  return { checkNum: APPLICATIONS - applied.length };
});

function hearLeader(player: Player): void {
  const { answerAt, applied } = today(player);
  // Does nothing while no answer waits or its time has not come, so it can be called at the login
  // and by the timer alike.
  if (!answerAt || answerAt > player.now) return;
  // Cleared before the guild is checked, so an answer that arrives after the player has joined
  // elsewhere is dropped for good.
  today(player).answerAt = 0;
  if (guildState(player).id) return;
  enterGuild(player, applied.at(-1)!);
  pushDuties(player);
}
// The answer time is given only for the day on which it falls. A 0 belongs to a day long past and
// drops out.
onTime(
  1000238,
  (day, player) => [today(player).answerAt].filter((time) => startOfDay(time) === day),
  (player) => {
    hearLeader(player);
    return stateOf(player);
  },
);

answer(GUILD_FOUND, ({ name, identification: mark, colour }, player) => {
  if (guildState(player).id) refuse('你已经有公会了');
  checkName(name);
  checkMark(mark);
  // All checks come before the payment, so a refused name costs nothing. The guild has to exist
  // before pushDuties and ownGuild read it.
  if (guildsOf(player).some((it) => it.name === name)) refuse('此公会名称已被使用');
  const cost = pay(player, setting('association_found_cost'));
  enterGuild(player, FOUNDED, { name, mark, colour });
  pushDuties(player);
  return { cost, association: ownGuild(player)!.card, factionBoss: beastsOf(player) };
});

// ---- the hall

/** Called when the player has got a guild: counts that for tasks, and tells him what he can do for it. */
function pushDuties(player: Player): void {
  did(player, TaskDataMsg.ADDGUILD);
  // The build log is empty without a guild, so enterGuild must have run before this.
  player.pushAfter(1000295, buildsOf(player));
  // Listeners are called last, when the new guild is in place; the city war resets its garrison
  // and income clock through this.
  for (const listener of onGuildJoined) listener(player);
}
/** Called when the player has got a guild. */
export const onGuildJoined: ((player: Player) => void)[] = [];

answer(GUILD_MSG, (_, player) => ({
  ...stateOf(player),
  associationMember: guildState(player).id ? memberList(player) : [],
}));

/** Today's builds. Some members have built once for free, and two of them also for ingots. */
function buildLog(player: Player) {
  // Made up from the first four fellow members, at times counted back from now: the first built 5
  // and 4 minutes ago, the second 14 and 13, the third 23, the fourth 32. The player's real builds
  // follow.
  const others = membersOf(player)
    .slice(0, 4)
    .flatMap(({ name }, i) =>
      Array.from({ length: i < 2 ? 2 : 1 }, (_, n) => ({ name, time: player.now - (9 * i + 5 - n) * MINUTE })),
    );
  return [...others, ...today(player).builds.map((time) => ({ name: role(player).petName, time }))];
}
const buildsOf = (player: Player) => ({
  log: guildState(player).id ? buildLog(player) : [],
  num: today(player).builds.length,
});
atLogin(1000295, buildsOf);
answer(GUILD_BUILD_MSG, (_, player) => buildsOf(player));
answer(GUILD_BUILD, (_, player) => {
  mustBeIn(player);
  const { builds } = today(player);
  // Row and gain both depend on how many builds there were before this one, so they are read
  // before the push. With one build done, the second row applies: it costs '1:1:30' and adds 60 to
  // the guild's experience and to the week's contribution.
  const row = rowsOf('associationBuildConfig').find(({ buildNum }) => buildNum === builds.length + 1);
  if (!row) refuse('今日建设次数已用完');
  const cost = pay(player, row.cost);
  const gained = EXP_OF_BUILD[builds.length] ?? 0;
  builds.push(player.now);
  guildState(player).exp += gained;
  contribution(player).week += gained;
  did(player, TaskDataMsg.GANGS_MAKE);
  return { cost, award: grant(player, row.award), ...buildsOf(player) };
});

answer(GUILD_MANAGE, ({ targetUserId, type, duty: post }, player) => {
  mustManage(player);
  const guild = guildState(player);
  const member = guild.members.find(({ userId }) => userId === targetUserId) ?? refuse('他已不在公会中');
  // A manager can touch only members below himself, and cannot give a post above his own. A deputy
  // (2) may thus make an elite (3) a deputy, but not the leader, and cannot touch another deputy.
  if (member.duty <= guild.duty || (type === 1 && post < guild.duty)) refuse('权限不足');
  // Type 2 removes the member; any other type gives him the post sent.
  if (type === 2) guild.members = guild.members.filter((it) => it !== member);
  else {
    member.duty = post;
    // A guild has one leader, so the player hands his post over.
    if (post === duty.leader) guild.duty = duty.deputy;
  }
  return { associationMember: memberList(player) };
});
answer(GUILD_OUT, (_, player) => {
  mustBeIn(player);
  // The whole guild state is overwritten. A founded guild therefore vanishes from the list, and a
  // guild of the server is shown from its template again, without the experience that the player's
  // builds had added.
  leaveGuild(player);
  return {};
});

// ---- newcomers

const applications = (player: Player) => ({
  applyList: guildState(player).applicants.map((userId) => asCandidate(player, userId)),
});
atLogin(1000296, applications);
answer(GUILD_APPLY, (_, player) => applications(player));
answer(GUILD_AGREE, ({ targetUserId, type }, player) => {
  mustManage(player);
  const guild = guildState(player);
  if (!guild.applicants.includes(targetUserId)) refuse('申请已失效');
  const most = rowsOf('associationLvConfig').find(({ lv }) => lv === ownGuild(player)!.lv)?.propleNum ?? 0;
  // members leaves out the player himself, hence the 1. Turning somebody down still works when the
  // guild is full.
  if (type === 1 && guild.members.length + 1 >= most) refuse('公会人数已满');
  guild.applicants = guild.applicants.filter((id) => id !== targetUserId);
  if (type === 1) {
    // Read before the newcomer is added; otherwise he would greet himself in a guild that has no
    // other member but the player.
    const [first] = membersOf(player);
    guild.members.push({ userId: targetUserId, duty: duty.member, week: 0 });
    const greeting = `欢迎${personOf(targetUserId).name}加入公会！`;
    if (guild.welcome && first) player.pushAfter(200210, { model: saying(player, first, greeting) });
  }
  return {};
});
answer(GUILD_IGNORE, (_, player) => {
  mustManage(player);
  // Turns down all applicants at once.
  guildState(player).applicants = [];
  return {};
});

const isFree = (player: Player) => {
  const { members, applicants } = guildState(player);
  // The set is built once, and the returned test is then used for each candidate. Members and
  // waiting applicants are not recommended.
  const taken = new Set([...members.map(({ userId }) => userId), ...applicants]);
  return ({ userId }: { userId: number }) => !taken.has(userId);
};
answer(GUILD_RECRUIT_MSG, (_, player) => ({
  recruitNum: today(player).recruits.length,
  recommendList: crowd
    .filter(({ guild, isForeign }) => !guild && !isForeign)
    .filter(isFree(player))
    .slice(0, RECOMMENDED)
    .map(({ userId }) => asCandidate(player, userId)),
}));
answer(GUILD_RECRUIT, ({ targetUserId }, player) => {
  mustManage(player);
  const { recruits } = today(player);
  if (recruits.length >= Number(setting('association_recruit_num'))) refuse('今日招募已达上限');
  if (recruits.includes(targetUserId)) refuse('已经邀请过了');
  // An invitation is just noted for the day's limit; nobody joins through it.
  recruits.push(targetUserId);
  return { recruitNum: recruits.length };
});

// ---- settings

answer(GUILD_SET, ({ type, name, identification, audit: needsAudit, fightNum, newWord: welcome, colour }, player) => {
  mustBeIn(player);
  const guild = guildState(player);
  // Stricter than mustManage: deputies are refused here.
  if (guild.duty !== duty.leader) refuse('权限不足');
  if (name) checkName(name);
  if (identification) checkMark(identification);
  // The player's own guild is in this list too, so sending its present name again is refused,
  // before any payment.
  if (name && guildsOf(player).some((it) => it.name === name)) refuse('此公会名称已被使用');
  // type arrives as a string, hence the conversion. One price is paid per request, and plain
  // settings without a name or mark are free.
  const price = type === String(settingKind.name) ? 'association_name_cost' : 'association_mark_cost';
  const cost = name || identification ? pay(player, setting(price)) : '';
  if (name) guild.name = name;
  if (identification) guild.mark = identification;
  // fightNum becomes the power asked of newcomers. A colour of 0 or none keeps the present one.
  if (type === PLAIN_SETTINGS)
    Object.assign(guild, { audit: needsAudit, power: fightNum, welcome, colour: colour || guild.colour });
  return { cost, association: ownGuild(player)!.card };
});
// Both strings come from the same order of guilds, so the nth mark belongs to the nth name.
answer(ALL_NAME_BIAOSHI, (_, player) => ({
  schoolName: guildsOf(player)
    .map(({ name }) => name)
    .join('#'),
  identification: guildsOf(player)
    .map(({ card }) => card.identification)
    .join('#'),
}));

// ---- the guild's channel

const words = [
  '今天的公会建设别忘了，第一次免费',
  '试炼首领还剩一口气，谁来补一刀？',
  '神兽又饿了，大家顺手喂一喂',
  '新来的仙友，有不懂的尽管问',
];

const membersOnline = (player: Player) => membersOf(player).filter(({ awayFor }) => !awayFor);

const beginTalk = conversation(11_000, (player, turn) => {
  const people = membersOnline(player);
  // Speakers and words take turns separately: with 3 members online and 4 sentences, a pair
  // returns after 12 turns. With nobody online the index is NaN, speaker is undefined and nothing
  // is sent.
  const speaker = people[turn % people.length];
  if (speaker) player.push(200210, { model: saying(player, speaker, words[turn % words.length]!) });
});
atLogin(1000323, (player) => {
  const [first] = membersOnline(player);
  // Without a guild, or with no fellow member online, there is no greeting and the talk does not
  // begin.
  if (!first) return {};
  beginTalk(player);
  return { model: saying(player, first, `欢迎回来，${role(player).petName}！`) };
});
