import { expect, test, vi } from 'vitest';
import { LOGIN_AWARDS, RECIPES } from '../../../../standin/areas/activity/ids.ts';
import { coverWindow, gain, openActivity } from '../../../../test/support/activities.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance2 } from '../../../core/registry.ts';

/**
 * The numbers of the requests, by which `game.asked` picks out those that a test counts.
 */
const LEARN = 33731;
const DRAW = 33732;
const DECOMPOSE = 33733;
const EXCHANGE = 33734;
const GIVE = 33735;
const COLLECT = 33736;
const OPEN = 33737;
const BUY = 33739;
const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/**
 * Looked up at each call, so that a test gets the service after it has entered its game.
 */
const food = () => getInstance2('FourFoodService');

/**
 * `has` lists the player's goods as `id:type:number`, joined by `#`. `hasOwnTables` is set by the
 * test that changes a recipe's row.
 */
async function enterHall(has = '', hasOwnTables = false): Promise<Game> {
  const game = await enterGame({ has, hasOwnTables });
  await openActivity(game, RECIPES);
  return game;
}
/**
 * Settles after each act, so that the next one meets the state that the last reply left.
 */
async function many(game: Game, times: number, act: (i: number) => void): Promise<void> {
  for (let i = 0; i < times; i++) {
    act(i);
    await game.settle();
  }
}

// Item 19 is the fragment of recipe 9, which needs five. `requests` serves twice: as the number of
// requests expected, and as whether the recipe can be learnt and then is.
test.each([
  [4, '食谱碎片不足', 0],
  [5, '恭喜获得', 1],
])('with %d of 5 fragments a recipe says %s', async (fragments, words, requests) => {
  const game = await enterHall(`19:50:${fragments}`);
  expect(food().getCanStudyRed()).toBe(requests === 1);
  await game.tap('龙井虾仁');
  await game.tap('学习');
  await game.sees(words);
  expect([game.asked(LEARN).length, food().getStudyArr().includes(9)]).toEqual([requests, requests === 1]);
});

// The state is the mark of the top box, the mark of the first bottom box, and the width of the
// bar. Recipe 9 turns it from false, false, 0 to true, true, 136. The box is also asked for too
// early and once more after it was claimed. Neither sends a request, so only types 2 and 1 are
// listed.
test('the third recipe opens the first box above, and all of spring their hamper; each once', async () => {
  const game = await enterHall();
  const { boxes } = food();
  const state = () => [boxes.getTopBoxRed(), boxes.getBottomBoxRed(1), boxes.getProgressWidth()];
  expect(state()).toEqual([false, false, 0]);
  boxes.getAwardBoxGet(boxes.getBottomBox(1)!);
  await game.closePopUp();
  food().getStudy(9);
  await game.settle();
  expect(state()).toEqual([true, true, 136]);
  await game.closePopUp();
  await game.tap('x_box1');
  await gain(game, 'x_tipIcon');
  await game.tap('x_icon', { within: await game.sees('x_topList') });
  await game.sees('恭喜获得');
  await game.closePopUp();
  boxes.getAwardBoxGet(boxes.getBottomBox(1)!);
  await game.sees('奖励已领取');
  expect([...state(), game.asked(OPEN).map(({ type }) => type)]).toEqual([false, false, 136, [2, 1]]);
});

test('each recipe stands on the scroll of its season, however the table is sorted, and when spring has one less', async () => {
  playServer();
  const game = await enterHall();
  const recipes = food().getRecipes();
  // Without its first recipe, spring (type 1) is one short. Sorting by type puts each season in
  // one block, so the view has to deal them out again as 1, 2, 3, 4. Spring's last place must stay
  // empty, or the later recipes would move to another season's scroll.
  vi.spyOn(food(), 'getRecipes').mockReturnValue(recipes.slice(1).toSorted((one, other) => one.type - other.type));
  const view = await game.view('FourFood');
  view.recvMsg();
  const seasons = view.x_list.data.map((recipe) => (recipe as (typeof recipes)[0] | undefined)?.type);
  expect([seasons.slice(0, 5), seasons.slice(-4)]).toEqual([
    [1, 2, 3, 4, 1],
    [undefined, 2, 3, 4],
  ]);
});

// Spring keeps one recipe while the other seasons have theirs three times over, which makes the
// list long and leaves gaps in it. Going to the end and back to 0 must leave the same parts of
// each cell visible as before.
test('a recipe that the list has scrolled away and back looks the same, also beside a gap', async () => {
  playServer();
  const game = await enterHall();
  const recipes = food().getRecipes();
  const others = recipes.filter(({ type }) => type > 1);
  vi.spyOn(food(), 'getRecipes').mockReturnValue([recipes[0]!, ...others, ...others, ...others]);
  const view = await game.view('FourFood');
  const { x_list: list } = view;
  view.recvMsg();
  const shown = () => list.btnArr.map(({ childArr }) => childArr.map(({ visible }) => visible));
  const before = shown();
  for (const place of [list.vScrollBar.max, 0]) {
    list.vScrollBar.value = place;
    await game.settle();
  }
  expect(shown()).toEqual(before);
});

// Of 19 tickets the first draw takes ten. The nine left are too few for another ten, so the choice
// is switched off and a single draw leaves 8. A window on top keeps the choice, but opening
// another page and coming back resets it.
test('ten draws need ten tickets, and whoever opens the page again draws once', async () => {
  const game = await enterHall('1:50:19');
  await game.tap('x_checkBtn');
  await gain(game, 'x_studyBtn');
  await game.tap('x_studyBtn');
  await game.sees('寻味签数量不足');
  await game.closePopUp();
  await game.tap('x_checkBtn');
  await gain(game, 'x_studyBtn');
  await game.tap('x_checkBtn');
  await coverWindow(game);
  expect(food().isCheck, 'only another window was over it').toBe(true);
  await openActivity(game, LOGIN_AWARDS);
  await openActivity(game, RECIPES);
  expect([game.asked(DRAW).map(({ number }) => number), game.holds('1:50'), food().isCheck]).toEqual([
    [10, 1],
    8,
    false,
  ]);
});

test('only what no recipe needs is broken down, and the choice ends with it', async () => {
  // Recipe 1 and 2 need three fragments each, and recipe 5 needs four.
  const game = await enterHall('11:50:3#15:50:6#12:50:4');
  const { surplus } = food();
  surplus.getRecount();
  await game.sees('请先选择要分解的食谱');
  // Recipe 5 has six fragments and needs four, so two are left over, worth `2:50:4`. Recipe 1 has
  // just its three and isn't listed.
  expect(surplus.getCheckArr().map(({ config, num, costStr }) => [config.id, num, costStr])).toEqual([
    [2, 1, '2:50:1'],
    [5, 2, '2:50:4'],
  ]);
  // With only recipe 5 chosen, `checkAll` adds recipe 2, which makes 4 + 1 = 5. When all are
  // chosen already, it clears the choice.
  surplus.checkOne(5);
  surplus.checkAll();
  expect(surplus.getCheckDataCost()).toBe('2:50:5');
  surplus.checkAll();
  expect(surplus.getCheckDataCost()).toBe('');
  surplus.checkOne(5);
  surplus.getRecount();
  await game.settle();
  expect([game.asked(DECOMPOSE)[0]?.resolve, game.holds('15:50'), surplus.isChecked(5)]).toEqual(['5:2', 4, false]);
  surplus.checkOne(2);
  surplus.getRecount();
  await game.settle();
  surplus.getRecount();
  await game.sees('没有多余的食谱碎片');
  expect(game.asked(DECOMPOSE)).toHaveLength(2);
});

test('fragments are sold up to the need of a recipe, first what the player can pay', async () => {
  const game = await enterHall('2:50:7#12:50:1', true);
  const recipe = food().getFFById(3)!;
  const { cost } = recipe;
  // For a moment recipe 3 costs 8, more than the 7 held, so it falls behind those that can be
  // paid. Its cost is put back before anything is bought.
  Object.assign(recipe, { cost: '2:50:8' });
  const order = food().getExchangeArr();
  Object.assign(recipe, { cost });
  expect(order.map(({ id }) => id)).toEqual([2, 4, 6, 7, 8, 3, 10, 11, 12]);
  food().getExchange(10);
  await game.sees('百味香料数量不足');
  await game.closePopUp();
  await game.tap('x_exchangeBtn');
  await gain(game, '3');
  expect(game.texts()).not.toContain('碎片已集齐，可以学习了');
  await game.tap('3');
  await game.sees('碎片已集齐，可以学习了');
  // Recipe 2 had one of three fragments, and two more at 3 each leave 7 - 6 = 1. Neither this call
  // nor the next sends a request.
  food().getExchange(2);
  food().getExchange(1);
  await game.sees('不可兑换');
  expect([game.asked(EXCHANGE).map(({ conversion }) => conversion), game.holds('2:50')]).toEqual([['2:1', '2:1'], 1]);
});

test('a player gives five gifts a day, one to each friend, and none to who is full', async () => {
  const game = await enterHall();
  const { gifts } = food();
  const order = () => gifts.getGGGiveArr().map(({ friend }) => friend.friend_user_id);
  const [first, second, ...others] = order();
  await game.tap('x_ggBtn');
  await game.tap('赠送');
  gifts.getFFGive(first!);
  await game.sees('今日已赠送过该好友');
  // Six gifts are reported, but the friend's count stops at 5, and a full friend goes behind the
  // one who already had today's gift. The first gift and four of the next five make up the day's
  // five; the last is refused.
  for (let given = 0; given < 6; given++) gifts.friendHasReceived(second!);
  expect([order(), gifts.getGiveNumByUserId(second!)]).toEqual([[...others, first, second], 5]);
  await many(game, 5, (i) => gifts.getFFGive(others[i]!));
  await game.sees('今日赠送次数已用完');
  expect([game.asked(GIVE).length, gifts.getGGGiveRed()]).toEqual([5, false]);
});

// One gift and four bought make five, the most for a day, and go out as a single request. Five
// more would make six, so nothing is sent.
test.each([
  [4, 1],
  [5, 0],
])('after one gift, %d more are bought %d times', async (num, times) => {
  const game = await enterHall('1:1:500');
  const { gifts } = food();
  gifts.getFFGet(gifts.getNowCanGetUserId().str.split(':')[0]!);
  await game.settle();
  gifts.getFFBuy(num);
  await game.settle();
  expect(game.asked(BUY)).toHaveLength(times);
});

test('gifts of friends and bought ones are five a day together, and midnight begins anew', async () => {
  const game = await enterHall('1:1:60');
  const { gifts } = food();
  const [one, ...waiting] = gifts.getNowCanGetUserId().str.split(':');
  // A second gift of the same friend takes the place of the first.
  gifts.hasReceived(Number(waiting.at(-1)));
  expect(gifts.getNowCanGetUserId().length).toBe(waiting.length + 1);
  gifts.getFFGet(one!);
  await game.settle();
  gifts.getFFBuy(3);
  await game.sees('元宝数量不足');
  gifts.getFFBuy(2);
  await game.settle();
  await game.passTime(5 * HOUR);
  expect([gifts.getNowCanGetUserId().length, gifts.getTodayGetTime()]).toEqual([3, 2]);
  // One gift taken and two bought leave two of the day's five. Three gifts wait, but only the
  // first two are collected. The next call sends nothing, and one gift stays until it lapses.
  gifts.getFFGet(gifts.getNowCanGetUserId().str);
  await game.settle();
  gifts.getFFGet(gifts.getNowCanGetUserId().str);
  await game.settle();
  expect([game.asked(COLLECT).map(({ parameter }) => parameter), game.asked(BUY).length]).toEqual([
    [one, waiting.join(':')],
    1,
  ]);
  expect([gifts.getNowCanGetUserId().length, gifts.getGGGetRed()]).toEqual([1, false]);
  await game.passTime(10 * HOUR);
  expect([gifts.getNowCanGetUserId(), gifts.getTodayGetTime(), gifts.getTodayLastTime()]).toEqual([
    { str: '', length: 0 },
    5,
    5,
  ]);
});

// There is nothing to expect here: at the end, each test compares what client and stand-in say the player holds.
test.each([
  ['hour by hour', 10, [RECIPES], (game: Game) => game.passTime(DAY)],
  ['while the page sleeps', 80, [RECIPES], (game: Game) => game.passFrame(DAY)],
  ['until the event is over', 80, [], (game: Game) => game.passFrame(6.6 * DAY)],
])('gifts come and lapse %s, at level %d', async (_, level, running, pass) => {
  const game = await enterGame({ level });
  await pass(game);
  await game.settle();
  expect(food().runningIds()).toEqual(running);
  // The id is given because in the last case the event is over and `runningIds` is empty, yet its
  // gifts are still counted.
  expect(food().gifts.getNowCanGetUserId(RECIPES).length).toBe(3);
});
