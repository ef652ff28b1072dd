/** What other players say, and what the game tells of them, while somebody plays. */
import { channel, channels } from '../../../src/game/social/chat/channels.ts';
import type { ChitchatInfo } from '../../../src/schema/types.ts';
import { answer, atLogin, crowd, MINUTE, type Other, type Player, part, type Rows, refuse, rowOf } from '../../area.ts';
import { checkWords } from '../common/typed.ts';
import { pieceOf } from '../equip/pieces.ts';
import { attributesOf, teamOf } from '../hero/others.ts';
import { heroOf } from '../hero/roster.ts';
import { role } from '../player/role.ts';
import { relicOf } from '../relic/bag.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { isBlocked } from './friends.ts';
import { conversation, named, personOf, saying, trickster } from './people.ts';

const [GETMSG, SEND, SHARE] = [31600, 31601, 31602] as const;

const moods = ['你好', '哈哈', '生气', '委屈', '哇', '得意', '开心', '抓狂'];
const cheers = ['加油', '谢谢', '不服', '求带', '厉害', '稳了'];

export const rows: Rows = {
  emojiConfig: [moods, cheers].flatMap((words, group) =>
    words.map((intro, i) => {
      // The second group goes on where the first ends: moods take 1 to 8 and cheers 9 to 14. Image
      // numbers are one lower, so id 9 shows `emoji8.png`. The offset fits these two groups only,
      // as it counts in lengths of `moods`.
      const id = group * moods.length + i + 1;
      return { id, intro, group: group + 1, image: `image/Emoji/emoji${id - 1}.png` };
    }),
  ),
  gameConfig: [
    { name: 'chat_num_restrict', value: '30' },
    { name: 'chat_interval', value: '3' },
    { name: 'chat_level', value: '5' },
    { name: 'emoji_group', value: '1:emoji0.png#2:emoji9.png' },
  ],
};

const talk = [
  ['青萝', '今晚公会战八点集合'],
  ['墨染', '通天塔五十四层，求带'],
  ['桃夭', '刚来的，求个好友'],
  ['云鹤', '秘境开出神兵啦'],
  ['阿九', '{"emojiId":2}'],
  ['南风知意', '奇货坊又上新了'],
  ['醉卧长安', '仙界迷踪还差一位助阵，有劳了', true],
] as const;
const news = ['小满在通天塔登上第五十四层', '青萝夺得今日擂台榜首', '云鹤在封将台召得红将', '墨染与小满结为仙侣'];
const replies = ['在的，仙友有何指教？', '好说好说，回头一起闯秘境', '记得每天送友情点呀'];

/**
 * Goes round the list: index 9 of seven entries gives the one at 2. `i` must be a whole number
 * from 0 up, and the list must not be empty.
 */
const turn = <T>(from: readonly T[], i: number): T => from[i % from.length]!;
function line(player: Player, i: number) {
  // Only an entry with a third element sets the flag, which replaces the 0 that `saying` puts
  // there.
  const [name, text, isCallForHelp = false] = turn(talk, i);
  return { model: { ...saying(player, named(name), text), isXJMZZhuZhen: Number(isCallForHelp) } };
}

/** Other players speak, and in between news come. */
const beginTalk = conversation(7000, (player, i) => {
  if (i % 2) player.push(200212, { text: turn(news, (i + 1) / 2) });
  else player.push(1000320, line(player, i / 2 + 1));
});

atLogin(1000320, (player) => {
  beginTalk(player);
  return line(player, 0);
});

function boast(player: Player, other: Other): ChitchatInfo {
  const hero = teamOf(other)[1]!;
  const { hp, atk, def, sp } = attributesOf(hero);
  // Floored, so that the shared text holds whole numbers: 1200.7 is told as 1200.
  const told = [hp, atk, def, sp].map(Math.floor).join(':');
  return saying(player, other, `英雄#${rowOf('heroConfig', hero.heroId)?.name}#${hero.heroId}:7:1#${told}`, 1);
}

answer(GETMSG, (_request, player) => {
  const lines = [
    saying(player, named('听雨'), '跨服的仙友们好，有没有人一起组队打今晚的首领？我们还差两位输出'),
    saying(player, trickster, '12:30 见#00ff00:点我领元宝::href=1'),
    boast(player, named('醉卧长安')),
    saying(player, named('洛书'), '{"emojiId":5}'),
  ];
  // Minutes before now, matched to `lines` by index and running from oldest to newest. A line
  // added above needs its own entry here.
  const ago = [9, 8.5, 3, 2.5];
  return { chitMsg: lines.map((it, i) => ({ addTime: player.now - ago[i]! * MINUTE, msg: JSON.stringify(it) })) };
});

const chat = part('chat', () => ({ answered: 0 }));

/** A line of the player himself. */
export function ownLine(player: Player, text: string) {
  const { petName: name, sexId: sex, dressFashion: fashion, dressHeadFrame: frameId } = role(player);
  return {
    userId: player.userId,
    serverId: player.server,
    name,
    sex,
    fashion,
    frameId,
    text,
    time: String(player.now),
  };
}

/** Whether a text is plain words. What is shared, and what the chats of contests send, has a form of its own. */
const isSpoken = (type: number, isShare: number): boolean => !isShare && !contestChats.has(type);

answer(SEND, ({ type, text, targetUserId, isShare }, player) => {
  // Shared things and contest messages skip the check because they aren't plain words.
  if (isSpoken(type, isShare)) checkWords(text);
  const model = { ...ownLine(player, text), isShare };
  // A type takes one of three ways: private, an open channel, or a contest's own handler. The
  // system channel is found here but passed over below, so a player who writes to it is refused
  // unless a contest has that type.
  const open = channels.find(({ id }) => id === type);
  if (type === channel.private) answerInPrivate(player, personOf(targetUserId));
  else if (open && open.id !== channel.system) player.pushAfter(open.pushes[0], { model });
  else (contestChats.get(type) ?? refuse('没有这个频道'))(player, text);
  // Counted after the message has found its way, so a refused one doesn't advance the task.
  if (type === channel.world) did(player, TaskDataMsg.WORDINFO, 1);
  return {};
});

/** The chats of contests, by the type of their requests. Their areas enter them. */
export const contestChats = new Map<number, (player: Player, text: string) => void>();

function answerInPrivate(player: Player, partner: Other): void {
  if (isBlocked(player, partner.userId)) refuse('对方在你的黑名单中');
  // To somebody who is away the message still counts as sent; there is just no reply, and the turn
  // of replies doesn't move on.
  if (partner.awayFor) return;
  // The count is shared by all partners, so replies take turns across conversations, and the
  // fourth is the first again.
  const reply = saying(player, partner, turn(replies, chat(player).answered++));
  player.pushAfter(200211, { model: { ...reply, targetUserId: player.userId } });
}

const [HERO, EQUIP, RELIC] = [1, 2, 3];

answer(SHARE, ({ targetUserId, shareType, goodsId }, player) => {
  // An id outside `crowd` falls through to the player's own things below.
  const other = crowd.find(({ userId }) => userId === targetUserId);
  // Of another player only heroes of his team can be shown, found by `heroId`; the share type
  // isn't looked at.
  if (other) return { heroShare: teamOf(other).find(({ heroId }) => heroId === goodsId) ?? refuse('分享已失效') };
  if (shareType === HERO) return { heroShare: heroOf(player, goodsId) };
  if (shareType === RELIC) return { artifactShare: relicOf(player, goodsId) };
  return shareType === EQUIP ? { equipShare: pieceOf(player, goodsId) } : refuse('分享已失效');
});
