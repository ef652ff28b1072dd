/** The wall, weddings with their packets, and divorce. The veteran is married; whoever is proposed to says yes. */
import type { MarriageInfo, RedPacketInfo, UserMarriageInfo } from '../../../src/schema/types.ts';
import {
  answer,
  atLogin,
  book,
  crowd,
  DAY,
  daily,
  grant,
  HOUR,
  MINUTE,
  type Other,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  rowOf,
} from '../../area.ts';
import { checkWords } from '../common/typed.ts';
import { earnFrame } from '../player/frames.ts';
import { role } from '../player/role.ts';
import { sendMail } from './mail.ts';
import { people, personOf, serverOfOther, trickster } from './people.ts';

const MARRIAGE_WALL = 21702;
const GET_MARRIAGE = 21703;
const FING_MSG = 21704;
const FING_MARRIAGE = 21705;
const LEAVE_MARRIAGE = 21706;
const RP_MSG = 21707;
const GET_RP_AWARD = 21708;

/**
 * Times are in milliseconds here, while the config rows give seconds: `after` becomes 43200 there,
 * and the `last` of a packet becomes 360.
 */
const DIVORCE = { after: 12 * HOUR, cost: '1:1:520', wait: 2 * HOUR };
const PACKETS = { perDay: 10, last: 6 * MINUTE };
/** How long the player's own notice is on the wall before somebody proposes. */
const COURTING = MINUTE;

/**
 * Each tier ties together what a proposer pays, what the player gets by mail after his wedding,
 * and how many packets of which award the wedding brings. Notices refer to a tier by its id.
 */
export const rows: Rows = {
  marriedPacketConfig: [
    { id: 1, marriedPrice: '1:1:99', marriedAward: '208:5:30#2:1:52000', packetQuantity: 5, packetAward: '2:1:5200' },
    {
      id: 2,
      marriedPrice: '1:1:520',
      marriedAward: '208:5:120#31:5:5#2:1:131400',
      packetQuantity: 10,
      packetAward: '1:1:8#2:1:9900',
    },
    {
      id: 3,
      marriedPrice: '1:1:1314',
      marriedAward: '208:5:360#32:5:3#30:5:3#2:1:520000',
      packetQuantity: 20,
      packetAward: '1:1:18#208:5:5',
    },
  ],
  gameConfig: [
    { name: 'married_packet_max', value: String(PACKETS.perDay) },
    { name: 'married_packet_time', value: String(PACKETS.last / 1000) },
    { name: 'married_packet_num', value: '3' },
    { name: 'married_publish_time', value: '30' },
    { name: 'married_break_day', value: `${DIVORCE.after / 1000}#${DIVORCE.cost}` },
  ],
  tipsConfig: [{ id: 207, text: '结为仙侣后才能进入情缘副本' }],
};

/**
 * The veteran starts as the one who was proposed to, 20 days ago. That is past the 12 free hours,
 * so his divorce costs `DIVORCE.cost`.
 */
export const marriage = part('marriage', (player) => ({
  /** 0: single. */
  partnerId: player.isVeteran ? crowd[4]!.userId : 0,
  hasProposed: false,
  marriedTime: player.isVeteran ? player.now - 20 * DAY : 0,
  marriageCd: 0,
  notice: null as MarriageInfo | null,
  packets: [] as RedPacketInfo[],
}));
const today = daily('packetsToday', () => ({ taken: 0 }));

/**
 * Id 0 is falsy, so a single player is refused before anybody is looked up.
 */
export const partnerOf = (player: Player): Other => personOf(marriage(player).partnerId || refuse('你还没有仙侣'));
const tierOf = (id: number) => rowOf('marriedPacketConfig', id) ?? refuse('没有这一档彩礼');

const UNMOUNTED = { mountId: 0, mountStage: 0, mountSkinId: 0, title: 0 };

/**
 * Without `other` the card is the player's own, taken from his role, and its `fightingNum` is
 * always 0. Both forms have the same fields, so weddings and notices can use either.
 */
function cardOf(player: Player, other?: Other): UserMarriageInfo {
  if (other) {
    const { userId, name, sexId, fashion, power: fightingNum, headFrame: frameId } = other;
    return { userId, name, sexId, fashion, fightingNum, frameId, serverId: serverOfOther(player, other), ...UNMOUNTED };
  }
  const { petName: name, sexId, dressFashion: fashion, dressHeadFrame: frameId } = role(player);
  return {
    userId: player.userId,
    name,
    sexId,
    fashion,
    fightingNum: 0,
    frameId,
    serverId: player.server,
    ...UNMOUNTED,
  };
}

/**
 * `begModel` is always the one who proposed. The result depends on `partnerId` and `hasProposed`,
 * so both must be set before the call; a single player is refused through `partnerOf`.
 */
function coupleOf(player: Player) {
  const [own, partner] = [cardOf(player), cardOf(player, partnerOf(player))];
  return marriage(player).hasProposed ? { begModel: own, byBegModel: partner } : { begModel: partner, byBegModel: own };
}

atLogin(1000227, (player) => {
  const { partnerId, marriedTime, marriageCd } = marriage(player);
  // For a single player the spread of `false` adds nothing, and `coupleOf`, which would refuse
  // him, isn't called.
  return { ...(partnerId > 0 && { ...coupleOf(player), state: 1 }), marriedTime, marriageCd };
});
book('partner', (player) => marriage(player).partnerId);

// ---- the wall

const WORDS = [
  '愿得一人心，白首不相离。',
  '每天准时上线，副本从不缺席，寻一位同样靠谱的仙友。',
  '征婚选我，我最甜！',
  '山有木兮木有枝，心悦君兮君不知。',
  '战力不高，胜在话多。一起慢慢变强吧！',
];
const singles = [...crowd.slice(8, 20), trickster];

const noticeOf = (card: UserMarriageInfo, text: string, awardId: number, issueTime: number): MarriageInfo => ({
  userId: card.userId,
  petName: card.name,
  serverId: card.serverId,
  sexId: card.sexId,
  dressFashion: card.fashion,
  vipLv: 0,
  text,
  awardId,
  issueTime,
});

function wallOf(player: Player): MarriageInfo[] {
  const { notice, partnerId } = marriage(player);
  // Words, tier and age follow from the index in `singles`: index 4 gets the fifth text, tier 2
  // and an age of 5 hours. They are computed before the partner is filtered out, so that his
  // absence doesn't shift the notices of the others.
  const others = singles.map((other, i) => {
    const words = other === trickster ? '#ff0000:看我看我<br/>12:30' : WORDS[i % WORDS.length]!;
    return noticeOf(cardOf(player, other), words, (i % 3) + 1, player.now - (i + 1) * HOUR);
  });
  return [...(notice ? [notice] : []), ...others.filter(({ userId }) => userId !== partnerId)];
}

/**
 * Both ways into a marriage that the player starts himself, proposing and posting a notice, pass
 * through here. The wait is over at the very moment of `marriageCd`.
 */
function checkSingle(player: Player): void {
  if (marriage(player).partnerId) refuse('你已经有仙侣了');
  if (player.now < marriage(player).marriageCd) refuse('和离不久，请稍后再来');
}

answer(MARRIAGE_WALL, (_, player) => {
  const { notice } = marriage(player);
  // The proposal comes when the wall is next asked for, a minute or more after the notice, not by
  // a timer. `marry` clears the notice, so this happens once per notice, and `wallOf` below
  // already shows the wall without it. The player pays nothing, as he is the one proposed to.
  if (notice && player.now >= notice.issueTime + COURTING) marry(player, crowd[7]!, notice.awardId, false);
  return { marriage: wallOf(player).map((value) => ({ key: String(value.userId), value })) };
});
answer(FING_MSG, ({ name }, player) => {
  const model = wallOf(player).find(({ petName }) => petName === name);
  // Type 3 is somebody on the wall, 2 a known player without a notice, and 1 a name that nobody
  // has. The name has to match in full.
  return model ? { type: 3, model } : { type: people.some((it) => it.name === name) ? 2 : 1 };
});
answer(FING_MARRIAGE, ({ text, awardId }, player) => {
  checkWords(text, 100);
  checkSingle(player);
  // `tierOf` refuses an unknown tier before anything is stored. A new notice replaces the old one
  // and starts the minute of waiting again.
  const model = noticeOf(cardOf(player), text, tierOf(awardId).id, player.now);
  marriage(player).notice = model;
  return { model };
});

// ---- weddings

/** Adds the packets of a wedding, and returns the news of it for a push. */
function wedding(player: Player, beg: UserMarriageInfo, byBeg: UserMarriageInfo, packetId: number) {
  // The packets go into the list of this player, whoever marries. Their `marriedTime` starts the
  // six minutes in which they can be opened, and `identifying` is the key by which one is asked
  // for.
  const { packetAward: award, packetQuantity: count } = tierOf(packetId);
  marriage(player).packets.push({
    userId: beg.userId,
    serverId: beg.serverId,
    petName: beg.name,
    dressFashion: beg.fashion,
    sexId: beg.sexId,
    byUserId: byBeg.userId,
    byServerId: byBeg.serverId,
    byPetName: byBeg.name,
    byDressFashion: byBeg.fashion,
    bySexId: byBeg.sexId,
    marriedTime: player.now,
    award,
    count,
    identifying: `${beg.userId}:${byBeg.userId}`,
  });
  return {
    begUserId: beg.userId,
    begServerId: beg.serverId,
    begPetName: beg.name,
    begSexId: beg.sexId,
    begFashion: beg.fashion,
    byBegUserId: byBeg.userId,
    byBegServerId: byBeg.serverId,
    byBegPetName: byBeg.name,
    byBegSexId: byBeg.sexId,
    byBegFashion: byBeg.fashion,
    packetId,
  };
}

/** Two of the other players marry. */
export function celebrateWedding(player: Player, proposer: Other, proposee: Other, packetId = 2): void {
  // Both cards are built from other players, so the player's own marriage stays as it is.
  player.push(3800001, { model: wedding(player, cardOf(player, proposer), cardOf(player, proposee), packetId) });
}

function marry(player: Player, partner: Other, packetId: number, hasProposed: boolean) {
  // This comes first because `coupleOf` reads the new partner and who proposed. Before it, a
  // single player would be refused there.
  Object.assign(marriage(player), { partnerId: partner.userId, hasProposed, marriedTime: player.now, notice: null });
  const couple = coupleOf(player);
  const message = wedding(player, couple.begModel, couple.byBegModel, packetId);
  player.pushAfter(3800002, couple);
  player.pushAfter(3800001, { model: message });
  earnFrame(player, 'wedding');
  sendMail(player, {
    title: '成婚贺礼',
    message: '恭贺仙友喜结连理，月老特备薄礼一份。',
    reward: tierOf(packetId).marriedAward,
  });
  return { ...couple, message };
}

answer(GET_MARRIAGE, ({ targetUserId, cost }, player) => {
  checkSingle(player);
  const partner = personOf(targetUserId);
  // The tier comes from the notice on the wall, not from the request. The request's `cost` only
  // has to agree with its price, or the proposal is refused.
  const { awardId } = wallOf(player).find(({ userId }) => userId === targetUserId) ?? refuse('对方没有在征婚');
  const { marriedPrice, marriedAward } = tierOf(awardId);
  if (cost !== marriedPrice) refuse('对方已更改彩礼');
  // The fields are evaluated in order, so the price is paid before `marry` changes anything. If
  // `pay` throws, the player stays single.
  return { cost: pay(player, marriedPrice), marriedAward, ...marry(player, partner, awardId, true) };
});

answer(LEAVE_MARRIAGE, (_, player) => {
  const state = marriage(player);
  if (!state.partnerId) refuse('你还没有仙侣');
  // Whoever proposed leaves for free at any time. Whoever was proposed to pays only when more than
  // 12 hours have passed since the wedding.
  const hasToPay = !state.hasProposed && player.now > state.marriedTime + DIVORCE.after;
  const cost = hasToPay ? pay(player, DIVORCE.cost) : '';
  // Starts the two hours in which `checkSingle` refuses both a new notice and a proposal.
  Object.assign(state, { partnerId: 0, marriedTime: 0, marriageCd: player.now + DIVORCE.wait });
  return { cost, marriageCd: state.marriageCd };
});

// ---- packets

const openPackets = (player: Player) =>
  marriage(player).packets.filter(({ marriedTime }) => player.now < marriedTime + PACKETS.last);

atLogin(1000226, (player) => ({ redPackageCount: today(player).taken }));
answer(RP_MSG, (_, player) => ({ redPacket: openPackets(player).map((value) => ({ key: value.identifying, value })) }));
answer(GET_RP_AWARD, ({ identifying }, player) => {
  const packet = openPackets(player).find((it) => it.identifying === identifying) ?? refuse('红包已被抢完');
  // Checked before the packet is removed, so a player who has had his ten today loses nothing by
  // trying.
  if (today(player).taken >= PACKETS.perDay) refuse('今日红包已领完');
  // Removes this one object, not every packet with the same key, since a couple's key is the same
  // at each of its weddings. Expired packets are dropped along with it.
  marriage(player).packets = openPackets(player).filter((it) => it !== packet);
  today(player).taken++;
  return { award: grant(player, packet.award) };
});
