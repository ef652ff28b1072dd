/** Comments on heroes: the same twelve under each, and the player's own. */
import { answer, crowd, type Player, part, type Rows, refuse, service, setting } from '../../area.ts';
import { checkWords } from '../common/typed.ts';
import { heroes } from '../hero/heroes.ts';
import { role } from '../player/role.ts';

/**
 * Serves the comments under each hero and takes the player's likes, votes and own posts. The
 * twelve stock comments are worked out anew for each request from the hero's id and the place in
 * the list; only what the player did is stored. Votes are kept by comment id and added to the
 * computed counts when a list is read, so a comment's id has to come out the same each time.
 */
const [MSG, LIKE, REVIEW, PRORTR] = [30125, 30126, 30127, 30128] as const;

/**
 * Any other vote counts against the comment.
 */
const UP = 1;
/** A comment's id is its hero's id times this, plus its place. The ids of the player's own comments are higher. */
const PER_HERO = 100;
/**
 * Stock ids stay below this as long as hero ids are below 10000: hero 506 has 50600 to 50611. The
 * counter is raised before use, so the first own comment is 1000001.
 */
const FIRST_OWN_ID = 1_000_000;

/**
 * The place in this list is part of a comment's id, so moving a line would move the votes cast on
 * it. Only the first {0} in a line is replaced by the hero's name.
 */
const said = [
  '{0}值得练！开荒到现在一直在我的阵容里，从来没让我失望过。',
  '看完传记回来的，原来{0}还有这样的往事，眼睛进沙子了。',
  '给新人提个醒：先把技能升上去，再考虑装备，提升最明显。',
  '十连一发入魂，吸欧气的排好队。',
  '竞技场里最怕遇到{0}，速度没抢过就只能干瞪眼。',
  '立绘太好看了，强不强是一时的，好看是一辈子的。',
  '配上同阵营的队友才是完全体，单挂有点可惜。',
  '还差八个碎片，明天一定能合出来。',
  '通天塔卡了三天，换上{0}一次就过了。',
  '什么时候出新皮肤？元宝已经准备好了。',
  '感觉一般，也可能是我星级太低。',
  '路过，留个脚印。',
];

/**
 * `hero_review_on` is the level a player needs to post; the REVIEW answer reads it back through
 * `setting`.
 */
export const rows: Rows = {
  gameConfig: [{ name: 'hero_review_on', value: '20' }],
  reviewDataConfig: heroes.map(({ id, quality }) => ({ heroId: id, heroLike: quality * 300 + (id % 97) })),
};

const own = part('hero comments', () => ({
  liked: [] as number[],
  /** By comment. */
  votes: {} as Record<number, number>,
  /** By hero. */
  posts: {} as Record<number, { id: number; msg: string }>,
  lastId: FIRST_OWN_ID,
}));

/**
 * Refuses an unknown hero, which also guards the callers. The counts depend on the place: the
 * first comment has 3 × 12² = 432 votes in favour, the last 3, each before the player's own vote.
 */
function othersOn(player: Player, heroId: number) {
  const name = heroes.find(({ id }) => id === heroId)?.name ?? refuse('没有这位英雄');
  return said.map((words, place) => {
    const id = heroId * PER_HERO + place;
    const author = crowd[(heroId + place * 7) % crowd.length]!;
    const vote = own(player).votes[id];
    return {
      id,
      heroId,
      userId: author.userId,
      niceName: author.name,
      serverId: 1 + (place % 3),
      msg: words.replace('{0}', name),
      zan: 3 * (said.length - place) ** 2 + Number(vote === UP),
      cai: ((place * 5) % 13) + Number(vote !== undefined && vote !== UP),
    };
  });
}

/**
 * Gives undefined when the player has not posted on this hero. Name and server are read on each
 * call, so a renamed player's old post shows the new name.
 */
function ownOn(player: Player, heroId: number) {
  const post = own(player).posts[heroId];
  const author = { userId: player.userId, niceName: role(player).petName, serverId: player.server };
  return post && { ...post, ...author, heroId, zan: 0, cai: 0 };
}

// The fields are converted to numbers here, and pages count from 1. With the player's post there
// are 13 comments; at 5 a page that makes 3 pages, and page 2 holds the sixth to the tenth. The
// own post comes last in the list and is also sent apart as `myTalk`.
service('/tavex_log/log/getHeroTalkList', (fields, world) => {
  const player = world.players.withId(Number(fields.userId)) ?? refuse('没有这位玩家');
  const [heroId, size, page] = [Number(fields.heroId), Number(fields.pageSize), Number(fields.current)];
  const myTalk = ownOn(player, heroId);
  const all = [...othersOn(player, heroId), ...(myTalk ? [myTalk] : [])];
  const list = all.slice((page - 1) * size, page * size);
  return { myTalk, page: { totalPage: Math.ceil(all.length / size), totalCount: all.length, list } };
});

/**
 * Twelve likes for every hero, thirteen with the player's.
 */
const likesOf = (player: Player, heroId: number): number => said.length + Number(own(player).liked.includes(heroId));

answer(MSG, ({ heroId }, player) => {
  const { liked, votes } = own(player);
  // Each vote becomes comment id and type, as in 50600:1, and covers all heroes, not just the one
  // asked for.
  const pairs = Object.entries(votes).map((pair) => pair.join(':'));
  return { likeHero: liked, praiseTrample: pairs.join('#'), like: likesOf(player, heroId) };
});

answer(LIKE, ({ heroId }, player) => {
  if (own(player).liked.includes(heroId)) refuse('已经喜欢过了');
  own(player).liked.push(heroId);
  return { like: likesOf(player, heroId) };
});

answer(REVIEW, ({ heroId, text, delId }, player) => {
  const state = own(player);
  if (role(player).userLv < Number(setting('hero_review_on'))) refuse('等级不足');
  checkWords(text, 50);
  // A player has one post per hero. `delId` must be the id of the post being replaced, or 0 when
  // there is none.
  if (delId !== (state.posts[heroId]?.id ?? 0)) refuse('要替换的评论不存在');
  state.posts[heroId] = { id: ++state.lastId, msg: text };
  return { comment: { id: state.lastId, userId: player.userId, text } };
});

answer(PRORTR, ({ heroId, commentId, type }, player) => {
  // Only the stock comments are searched, so the player's own post cannot be voted on.
  if (!othersOn(player, heroId).some(({ id }) => id === commentId)) refuse('评论不存在');
  // A vote is final: a second one on the same comment is refused, whatever its type.
  if (commentId in own(player).votes) refuse('已经评价过了');
  own(player).votes[commentId] = type;
  return {};
});
