/*
 * Checks the comment board alone with odd replies, and the pop-up and its service together in a
 * whole game. Most of the game tests start from openComments, which opens hero 101 and waits until
 * his 12 comments are counted. They then look at the board, at the texts on screen or at the
 * requests that were sent.
 */
import { expect, test } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { CommentBoard } from './CommentBoard.ts';
import { vote } from './ReviewHeroService.ts';

const reviews = () => getInstance2('ReviewHeroService');

async function openComments(setUp?: Parameters<typeof enterGame>[0]) {
  const game = await enterGame(setUp);
  getInstance('PublicGame2Fun').showViewReviewHero(101);
  await game.sees('评论数：12');
  const { x_input: input, x_list: list } = await game.view('ReviewHeroUi');
  const post = async (text: string) => {
    input.text = text;
    await game.tap('发送');
    await game.settle();
  };
  const pullUp = async () => {
    // Turns the bar far past its end, since only a value above max asks for the next page.
    list.scrollBar.turn(5000);
    await game.passTime(1000);
  };
  return { game, input, post, pullUp };
}

// In the last case null and "x" aren't objects and id 4 has no words. The fourth entry stays: its
// line break becomes a space, and the missing serverId and zan become 0.
test.each([
  [{ page: null }, []],
  [{ myTalk: 7, page: { totalPage: 3, list: null } }, []],
  [{ page: { totalPage: 1, list: [null, 'x', { id: 4 }, { id: '5', msg: '一\n二' }] } }, ['0 一 二 0']],
])('of the answer %j the board takes what is a comment', (answer, shown) => {
  const board = new CommentBoard(101, 1);
  board.takePage(answer);
  expect(board.comments.map(({ serverId, msg, zan }) => `${serverId} ${msg} ${zan}`)).toEqual(shown);
  expect([board.own, board.isLoading]).toEqual([undefined, false]);
});

test('pages load as the list is pulled, also after a post, and no comment comes twice', async () => {
  const { post, pullUp } = await openComments();
  await post('<font size="99">好</font>');
  const counts = [];
  for (let pull = 0; pull < 3; pull++) {
    await pullUp();
    counts.push(reviews().getArr().length);
  }
  // The first page's 5 and the new post make 6, and the second page brings 11. The third adds the
  // last 2 of the 12 others, and after that nothing more comes.
  expect(counts).toEqual([11, 13, 13]);
  expect(reviews().board.hasMore).toBe(false);
});

test('a second post replaces the first once it is confirmed; until then the text stays', async () => {
  const { game, input, post } = await openComments();
  await post('一');
  await post('二');
  // Cancelling the question sends nothing, so the draft is still there to be sent again.
  await game.tap('取消');
  expect(input.text).toBe('二');
  await game.tap('发送');
  await game.tap('确定');
  await game.tap('x_lookMe');
  // The first post raises 12 to 13. The second replaces it and isn't counted.
  expect([input.text, reviews().board.totalCount]).toEqual(['', 13]);
  expect(reviews().getArr()).toMatchObject([{ msg: '二' }]);
});

// Each case breaks one rule only: blank text at a sufficient level, then proper text one level
// below 20.
test.each([
  ['  ', 80, '内容不能为空'],
  ['好', 19, '主角达到20级后才能发表评论'],
])('"%s" is not posted at level %d', async (text, level, refusal) => {
  const { game, post } = await openComments({ level });
  await post(text);
  await game.sees(refusal);
  expect(game.asked(30127)).toHaveLength(0);
});

test('a hero is liked once and a comment voted on once, also after reopening', async () => {
  const { game } = await openComments();
  const [likes, praise] = [reviews().board.heroLike, reviews().getArr()[0]!.zan];
  await game.tap('喜欢');
  await game.tap('x_zanBtn');
  expect([reviews().board.heroLike, reviews().getArr()[0]!.zan]).toEqual([likes + 1, praise + 1]);

  // After the new login the likes and votes have to come from the server's reply. Both requests
  // below are then stopped in the client.
  await game.logInAgain();
  reviews().getMsg(101);
  await game.settle();
  reviews().like(101);
  // A vote down is refused too, because a comment takes one vote of either kind.
  reviews().zanCai(reviews().getArr()[0]!, vote.down);
  await game.sees('你已经评价过这条评论了');
  expect([game.asked(30126).length, game.asked(30128).length]).toEqual([1, 1]);
});

test('a late page of another hero is dropped', async () => {
  const { game } = await openComments();
  // The second page of hero 101 is still on its way when the board for 102 takes over, so it lands
  // on the old board.
  reviews().loadMore();
  reviews().getMsg(102);
  await game.passTime(1000);
  expect(reviews().board.comments.map(({ id }) => id)).toEqual([10200, 10201, 10202, 10203, 10204]);
});

test('a page that fails is asked for again, and refused likes keep no comment from showing', async () => {
  const { game, pullUp } = await openComments();
  game.player.world.misbehave({ http: 'log/getHeroTalkList', answer: { errcode: 1 } });
  await pullUp();
  // Waits out RETRY_PAUSE, within which loadMore ignores a pull.
  await game.passTime(2000);
  await pullUp();
  // The failed request didn't move nextPage on, so the second page still comes: 5 and 5.
  expect(reviews().getArr()).toHaveLength(10);

  await game.tap('x_closeBtn');
  // A refusal counts as one of the two answers that getMsg waits for. Otherwise REVIEWHERO_MSG
  // would never be sent and the pop-up would stay blank.
  game.refuseNext(30125);
  reviews().showViewReviewHero(102);
  await game.sees('评论数：12');
});

test('comments also show for a player who comes back to them before the server has answered', async () => {
  const game = await enterGame();
  await game.open('HeroUpLvControl');
  // With this lag the pop-up is closed and opened again before the first answers arrive. Those
  // belong to a dropped board, and the second request has to fill the list.
  game.network.lag = 1000;
  for (const button of ['x_reviewHero', 'x_closeBtn', 'x_reviewHero']) await game.tap(button);
  await game.passTime(2000);
  await game.sees('评论数：12');
});
