/** The shared pieces, from their layouts to a finger on the stage. */
import { expect, test, vi } from 'vitest';
import { compile } from '../layouts/kit/compile.ts';
import { column, flatCell, flatList, group, label, type Part, popup, tabs } from '../layouts/kit/index.ts';
import { claimRow } from '../layouts/shared/claimRow.ts';
import { facingTeams } from '../layouts/shared/facingTeams.ts';
import { giftRow } from '../layouts/shared/goods.ts';
import { rankBoard } from '../layouts/shared/rank.ts';
import { reminder } from '../layouts/shared/reminder.ts';
import { signFilter } from '../layouts/shared/signFilter.ts';
import { DAY } from '../src/core/calendar.ts';
import { getInstance } from '../src/core/registry.ts';
import { TimeUtil } from '../src/core/TimeUtil.ts';
import { family } from '../src/engine/family.ts';
import type { Image } from '../src/engine/Image.ts';
import { Label } from '../src/engine/Label.ts';
import { addScenes } from '../src/engine/scene.ts';
import { changesOf } from '../src/game/common/attributeChange.ts';
import { SignFilter, TabRow } from '../src/game/common/choice.ts';
import { type Claim, type ClaimNodes, showClaim } from '../src/game/common/claimRow.ts';
import { claimableFirst } from '../src/game/common/claimState.ts';
import { countdown } from '../src/game/common/countdown.ts';
import { type FacingTeamsNodes, showFacingTeams, winnerSide } from '../src/game/common/facingTeams.ts';
import { type Goods, type GoodsNodes, showGoods } from '../src/game/common/goods.ts';
import { lookAtPlayer } from '../src/game/common/lookAtPlayer.ts';
import { type BoardView, RankBoard } from '../src/game/common/RankBoard.ts';
import { RankPages } from '../src/game/common/RankPages.ts';
import { Reminder } from '../src/game/common/Reminder.ts';
import { nameWithServer, ownEntry } from '../src/game/common/rankRow.ts';
import type { ShownTeam, TeamGrid } from '../src/game/common/TeamGrid.ts';
import type { ABaseList } from '../src/ui/list/ABaseList.ts';
import { FlatCell } from '../src/ui/list/FlatCell.ts';
import { stage } from '../src/ui/stage.ts';
import { TipsControl } from '../src/ui/TipsControl.ts';
import { BaseSmallPanel } from '../src/ui/views/BaseSmallPanel.ts';
import { ranking } from '../standin/areas/common/ranking.ts';
import { enterGame, type Game } from './support/enterGame.ts';

/**
 * Fields is a bare cast that nothing checks: the caller has to list the fields its own parts
 * create, with the names it gave them. Each call reuses the name Test/PopUp, so one test should
 * show one such pop-up.
 */
async function popUpWith<Fields>(game: Game, ...parts: Part[]): Promise<BaseSmallPanel & Fields> {
  addScenes({ 'Test/PopUp': compile(popup({ w: 704, h: 900 }, parts)) });
  const view = new BaseSmallPanel('Test/PopUp', undefined);
  await game.show(view);
  return view as BaseSmallPanel & Fields;
}

// Registered once, while the file loads, because the cells below name these scenes in their
// constructors.
addScenes({
  'Test/Claim': compile(flatCell(600, 150, claimRow())),
  'Test/Gift': compile(flatCell(600, 150, giftRow())),
});
class ClaimCell extends FlatCell<Claim> {
  /**
   * With declare no field is emitted. A plain field would be set to undefined after super() has
   * returned and so wipe out whatever the base constructor had put there.
   */
  declare claim: ClaimNodes;
  constructor() {
    super('Test/Claim');
  }
  /**
   * The list hands a new claim to a cell that may have shown another one, so showClaim has to
   * replace everything, the tap handlers included.
   */
  override dataChange(claim: Claim): void {
    showClaim(this.claim, claim);
  }
}
class GiftCell extends FlatCell<Goods> {
  declare goods: GoodsNodes;
  constructor() {
    super('Test/Gift');
  }
  override dataChange(goods: Goods): void {
    showGoods(this.goods, goods);
  }
}
/**
 * The list comes back before it has been given data. One test below depends on that state.
 */
const listOf = async (game: Game, cell: string): Promise<ABaseList> =>
  (await popUpWith<{ x_list: ABaseList }>(game, flatList('x_list', { cell, empty: '暂无奖励' }))).x_list;

test('claim rows stand in their order, and a row that is used again answers for its new data only', async () => {
  const game = await enterGame();
  const list = await listOf(game, 'Test/Claim');
  const calls: string[] = [];
  // Rows differ only in title and state, and both callbacks write the title down, so the record
  // tells which row answered a tap.
  const row = (title: string, state: Claim['state']): Claim => ({
    title,
    state,
    award: '1:1:5#3:5:1',
    progress: [1, 2],
    claim: () => calls.push(`claim ${title}`),
    go: title === 'far' ? undefined : () => calls.push(`go ${title}`),
  });
  // Given as claimed, unreached, unreached, claimable. Sorting brings due to the front and old to
  // the end, while near and far keep the order they had between them.
  const rows = [row('old', 'claimed'), row('near', 'unreached'), row('far', 'unreached'), row('due', 'claimable')];
  // This row exists only to be replaced. If its cell kept the old handler, the first tap below
  // would record "claim gone" instead of "claim due".
  list.setData([row('gone', 'claimable')], ClaimCell);
  list.setData(
    claimableFirst(rows, (it) => it.state),
    ClaimCell,
  );
  expect(list.btnArr.map((it) => (it.data as Claim).title)).toEqual(['due', 'near', 'far', 'old']);
  // The first word belongs to the claimable row, the second to the unreached row that has
  // somewhere to go. The row called far has no go, so it reads 未达成 instead.
  for (const words of ['领取', '前往']) await game.tap(words);
  await game.sees('未达成');
  expect(calls).toEqual(['claim due', 'go near']);
  // An icon in a row answers taps too, and opens its tip rather than claiming.
  await game.tap((list.btnArr[0] as ClaimCell).claim.awards.icons[0]!);
  await game.view('TipProp');
});

test('an award that is longer than its row is scrolled to, and one that fits is not', async () => {
  const list = await listOf(await enterGame(), 'Test/Claim');
  // The same list goes from long to short and back to long, so the row has to switch in both
  // directions and not just on its first use.
  for (const count of [9, 2, 9]) {
    list.setData([{ title: '', state: 'claimed', claim() {}, award: Array(count).fill('1:1:5').join('#') }], ClaimCell);
    const { awards } = (list.btnArr[0] as ClaimCell).claim;
    // Icons that fit are direct children of awards, those that scroll have another parent. Two
    // awards give [true, 5] twice, nine give [false, 5] nine times. The length of the list also
    // shows that no icon is left over from the round before.
    expect(awards.icons.map((it) => [it.parent === awards, it.prop?.num])).toEqual(Array(count).fill([count === 2, 5]));
  }
});

test('a reminder shows its awards, keeps its tick, and leads on once it has closed', async () => {
  const game = await enterGame();
  addScenes({ 'Test/Reminder': compile(reminder({ title: '提示', words: '争霸赛已经开启' })) });
  const ticked = new Set<boolean>();
  const popUps = () => getInstance('ViewControl').smallPanel.numChildren;
  // The mock returns how many pop-ups are open at the moment it is called, so its result records
  // the order of closing and leading on.
  const go = vi.fn(popUps);
  // A set stands in for storage: once true has been added, get answers true.
  const notToday = { get: () => ticked.has(true), set: (isOn: boolean) => void ticked.add(isOn) };
  const view = new Reminder('Test/Reminder' as never, { award: '1:1:500#3:5:12', notToday, go });
  await game.show(view);
  await game.tap('今日不再提示');
  // The award string has two entries, split by #, hence two icons.
  expect([ticked.has(true), view.reminder.tick.visible, view.reminder.awards.icons.length]).toEqual([true, true, 2]);
  await game.tap('前往活动');
  // A result of 0 means that the reminder had already left the layer when go ran. Had go run
  // first, the result would be 1.
  expect(go.mock.results).toMatchObject([{ value: 0 }]);
});

// Server 0 adds no prefix, and any other number here is put before the name as S3 and a dot.
test.each([
  [0, '云中君'],
  [3, 'S3.云中君'],
])('on server %d his name reads %s', (serverId, words) => {
  expect(nameWithServer({ serverId, name: '云中君' })).toBe(words);
});

// The ids are made by functions because the player's own id is known only once the game has been
// entered. A negative id is a computer player, 0 is nobody, and 1001 is some other player.
test.each([
  ['himself', (own: number) => own, '58'],
  ['a computer player', () => -7, '38'],
  ['nobody', () => 0, ''],
  ['another player', () => 1001, 'card'],
])('a tap on the head of %s', async (_, idOf, answer) => {
  await enterGame();
  const heard: string[] = [];
  // Both possible answers go into one list, so the joined text also shows that a tap never led to
  // two of them.
  vi.spyOn(TipsControl, 'showById').mockImplementation((id) => void heard.push(String(id)));
  vi.spyOn(getInstance('ArenaService'), 'lookEmenyMsg').mockImplementation(() => void heard.push('card'));
  lookAtPlayer(idOf(getInstance('UserDataModel').user_id));
  expect(heard.join()).toBe(answer);
});

test('a list says that it is empty only once it knows', async () => {
  const game = await enterGame();
  const list = await listOf(game, 'Test/Gift');
  // No data has been set yet, which is not the same as an empty list: the words may appear only
  // after setData has been given [].
  await game.seesNo('暂无奖励');
  list.setData([], GiftCell);
  await game.sees('暂无奖励');
  list.setData([{ award: '3:5:1', price: '0', buy() {} }], GiftCell);
  await game.seesNo('暂无奖励');
});

// Each case overrides the defaults of the test body, which is why 50 shows up where no price is
// given. A limit shows what is left: 1 bought of 3 reads 2/3, and 3 of 3 reads 0/3. Without words
// of its own the limit is called 限购. The last value says whether a tap buys.
test.each<[Partial<Goods>, string[], boolean]>([
  [{ price: '0' }, ['免费'], true],
  [{ price: { money: 68 }, discount: 8 }, ['68元', '8折'], true],
  [{ limit: { bought: 1, most: 3, words: '每日限购' } }, ['50', '每日限购: 2/3'], true],
  [{ limit: { bought: 3, most: 3 }, lock: '30级开启' }, ['50', '限购: 0/3'], false],
  [{ lock: '30级开启' }, ['50', '30级开启'], false],
])('goods of %j say %j', async (goods, words, isForSale) => {
  const game = await enterGame();
  const list = await listOf(game, 'Test/Gift');
  const buy = vi.fn();
  // The case is spread last, so that its price or lock wins over the default.
  list.setData([{ title: '礼包', award: '3:5:1', price: '1:1:50', buy, ...goods }], GiftCell);
  // Only the listed words are required; the row may show others, such as its title.
  expect(game.texts(list)).toEqual(expect.arrayContaining(words));
  await game.tap((list.btnArr[0] as GiftCell).goods.button);
  // Number turns true into one call and false into none, so goods that are locked or sold out must
  // ignore the tap.
  expect(buy).toHaveBeenCalledTimes(Number(isForSale));
});

test('a countdown ends once, is replaced by the next, and goes with its view', async () => {
  const game = await enterGame();
  const view = await popUpWith<{ x_time: Label }>(game, label('x_time', ''));
  const onEnd = vi.fn();
  // This end has already passed, yet it must not call onEnd on the spot: the single call counted
  // below is the one of the third countdown.
  countdown(view.x_time, TimeUtil.now() - 1, { onEnd });
  countdown(view.x_time, TimeUtil.now() + 1000, { onEnd });
  countdown(view.x_time, TimeUtil.now() + 3000, { onEnd, ended: '已结束' });
  // The latest countdown owns the label at once, before any time has passed.
  expect(view.x_time.text).toBe('3秒');
  // Six seconds outlast all three ends, so a countdown that had survived its replacement would
  // have raised the count above 1.
  await game.passTime(6000);
  expect([view.x_time.text, onEnd.mock.calls.length]).toEqual(['已结束', 1]);
  // This one is still running when the pop-up closes. Its second then passes without a call, and
  // the count stays at 1.
  countdown(view.x_time, TimeUtil.now() + 1000, { onEnd });
  await game.closePopUp();
  await game.passTime(3000);
  expect(onEnd).toHaveBeenCalledOnce();
});

test('a countdown on a label that is not on the stage waits for that, and leaves the clock nothing to call', async () => {
  const game = await enterGame();
  const [early, never] = [new Label(), new Label()];
  // The clock may have callbacks of the game's own, so the test compares with this size instead of
  // with zero.
  const before = TimeUtil.timerArray.size;
  for (const it of [early, never]) countdown(it, TimeUtil.now() + 5000);
  // The text is set at once, but nothing is registered with the clock while the labels are off the
  // stage. A label that is never added thus leaves nothing behind.
  expect([early.text, TimeUtil.timerArray.size]).toEqual(['5秒', before]);
  stage.addChild(early);
  await game.passTime(2000);
  // Of 5 seconds 2 have passed, which reads 3, or 4 when the last update came just before the
  // second changed. The other label still shows its first text, as nothing updates it.
  expect([early.text, never.text]).toEqual([expect.stringMatching(/^[34]秒$/), '5秒']);
  // Destroying the label has to take its callback off the clock, or the size would stay one
  // higher.
  early.destroy();
  expect(TimeUtil.timerArray.size).toBe(before);
});

test('tabs and signs tell of a new choice only, and a locked tab stays closed', async () => {
  const game = await enterGame();
  const parts = [tabs('x_tab', ['日常', '主线', '周常']), signFilter('race', { allLast: true })];
  const view = await popUpWith<{ x_tab1: Image; x_class1: Image; x_class6: Image; x_tabRed2: Image }>(
    game,
    column(parts),
  );
  const onChange = vi.fn();
  const row = new TabRow(family(view, 'x_tab'), ['day', 'main', 'week'], {
    onChange,
    mayChoose: (it) => it !== 'week',
  });
  const filter = new SignFilter(family(view, 'x_class'), onChange);
  // The first tab and the sixth sign are already chosen, and the third tab is refused by
  // mayChoose, so none of these taps is reported. The second tab reports main and the second sign
  // reports 2, through the one onChange that both share.
  for (const on of ['x_tab1', 'x_tab2', 'x_tab3', 'x_class6', 'x_class2']) await game.tap(on);
  row.showDots((it) => it === 'main');
  // Flattening the calls [main] and [2] gives one list that shows the arguments and their order.
  expect([onChange.mock.calls.flat(), row.chosen, view.x_tabRed2.visible]).toEqual([['main', 2], 'main', true]);
  // With sign 2 chosen, the filter lets through race 2 and holds back race 1.
  expect([1, 2].map((race) => filter.lets(race))).toEqual([false, true]);
});

test('a ranking asks for each page once, and stays where it was scrolled to', async () => {
  const game = await enterGame();
  const view = await popUpWith<BoardView>(game, rankBoard({ score: '战力' }));
  const { rows } = ranking(game.player, 0, ({ power }) => power);
  const loadPage = vi.fn();
  // The limit of 25 rows is what stops the last round below from asking for page 4.
  const board = new RankBoard(view, { loadPage, mostRows: 25 });
  const bar = view.board.list.vScrollBar;
  // Each pair is the number of rows so far and the page that comes next. The repeated pair is an
  // answer that arrives twice: page 3 must not be asked for again.
  for (const [count, next] of [
    [10, 2],
    [20, 3],
    [20, 3],
    [25, 4],
  ] as const) {
    // Showing more rows makes the list longer, and its position must survive that.
    const before = bar.value;
    board.show(rows.slice(0, count), ownEntry(0, 0), next);
    expect(bar.value).toBe(before);
    // Scrolling to the end is what makes the board ask for the next page, so it comes after the
    // comparison.
    bar.value = bar.max;
  }
  expect(loadPage.mock.calls.flat()).toEqual([2, 3]);
  // Row 25 is the last one the limit allows, and it is in sight because the list was scrolled to
  // its end.
  await game.sees(rows[24]!.name);
  // An own entry made of zeros reads as not being on the board.
  await game.sees('未上榜');
});

test('a ranking with small pages asks on until its list is filled, or until nothing more comes', async () => {
  const game = await enterGame();
  const view = await popUpWith<BoardView>(game, rankBoard({ score: '战力' }));
  const { rows } = ranking(game.player, 0, ({ power }) => power);
  const loadPage = vi.fn();
  const board = new RankBoard(view, { loadPage });
  const show = (...counts: number[]) => {
    // Pages hold two rows here: 4 rows are pages 1 and 2, so the next is 4 / 2 + 1 = 3. No rows
    // means no next page.
    for (const count of counts) board.show(rows.slice(0, count), ownEntry(0, 0), count ? count / 2 + 1 : undefined);
  };
  // Two rows ask for page 2 and four for page 3, once although they come twice. From six rows on
  // the list is filled, so nothing more is asked without scrolling.
  show(0, 2, 4, 4, 6, 8);
  expect(loadPage.mock.calls.flat()).toEqual([2, 3]);
  // Going to the top starts the pages afresh, so page 2 may be asked for again, but once only for
  // the two equal answers.
  board.toTop();
  show(2, 2);
  expect(loadPage.mock.calls.flat()).toEqual([2, 3, 2]);
  // Nobody was on page 2, but after midnight somebody may be.
  board.show(rows.slice(0, 2), ownEntry(0, 0));
  await game.passFrame(DAY);
  show(2);
  // The new day makes the board ask for page 1 by itself, and the two rows that answer it lead on
  // to page 2 once more.
  expect(loadPage.mock.calls.flat()).toEqual([2, 3, 2, 1, 2]);
});

test('a ranking goes on until a page is shorter than its first or repeats others, and takes each page and place once', () => {
  // In order: an empty board has no next page; two rows set the size of a page; rank 2 comes again
  // and only 3 is new; the same page comes twice; page 4 comes too early and is ignored; page 3 is
  // taken; page 4 brings only known ranks, so it ends the list; page 4 with one row is shorter
  // than the first, so it ends it too.
  const arrivals: [page: number, ranks: number[], next: number | undefined][] = [
    [1, [], undefined],
    [1, [1, 2], 2],
    [2, [2, 3], 3],
    [2, [2, 3], 3],
    [4, [7, 8], 3],
    [3, [4, 0], 4],
    [4, [3, 4], undefined],
    [4, [0], undefined],
  ];
  let ranking = new RankPages<{ rank: number; page: number }>();
  for (const [page, ranks, next] of arrivals) {
    // The result has to be assigned, as with hands back the pages to go on with.
    ranking = ranking.with(
      page,
      ranks.map((rank) => ({ rank, page })),
    );
    expect(ranking.next).toBe(next);
  }
  // Rank 2 stays with page 1, which brought it first, and ranks 7 and 8 are absent. Rank 0 is not
  // a place, so its rows are not taken for duplicates: one from page 3 and one from page 4 both
  // remain.
  expect(ranking.rows.map(({ rank, page }) => [rank, page])).toEqual([
    [1, 1],
    [2, 1],
    [3, 2],
    [4, 3],
    [0, 3],
    [0, 4],
  ]);
});

test('attributes are paired by name and unit', () => {
  const entry = (name: string, val: number, bfh = '') => ({ name, val, bfh, icon: '' });
  // The flat attack goes from 10 to 12 and is not mixed up with the attack in percent. What is
  // missing on one side counts as 0 there: health falls from 5 to 0 and the percentage rises from
  // 0 to 2. Pairs from the first list come first.
  const changes = changesOf([entry('攻击', 10), entry('生命', 5)], [entry('攻击', 2, '%'), entry('攻击', 12)]);
  expect(changes.map(({ name, unit, now, next }) => `${name}${unit} ${now}>${next}`)).toEqual([
    '攻击 10>12',
    '生命 5>0',
    '攻击% 0>2',
  ]);
});

test('the front rows of two teams face each other, and a hidden team tells nothing', async () => {
  const game = await enterGame();
  const box = group(facingTeams(), { w: 620, h: 320 });
  const { teams } = await popUpWith<{ teams: FacingTeamsNodes & Record<'leftGrid' | 'rightGrid', TeamGrid> }>(
    game,
    box,
  );
  // Children without a skin are left out, and the long path of the hidden picture is cut to a
  // question mark to keep the lists readable.
  const iconsOf = (grid: TeamGrid) =>
    grid.children.filter((it): it is Image => 'skin' in it).map(({ skin }) => skin.replace(/.*ldlt_21.png/, '?'));
  const heroes: ShownTeam = [1, 2, 7].map((place) => ({ place, icon: `at${place}`, lv: 300 }));
  const nobody = 'ZhengBa/ZhengBaImg17.png';
  const won = { left: { heroes, power: 12_000 }, right: { heroes }, winner: winnerSide(5, 4, 5) };
  showFacingTeams(teams, won);
  // Read three to a line, the left grid begins 7, nobody, 1 and then nobody, nobody, 2. The right
  // grid begins 1, nobody, 7 and then 2. Places 1 and 2 thus stand on the edge where the teams
  // meet.
  expect(iconsOf(teams.leftGrid)).toEqual(['at7', nobody, 'at1', nobody, nobody, 'at2', nobody, nobody, nobody]);
  expect(iconsOf(teams.rightGrid)).toEqual(['at1', nobody, 'at7', 'at2', nobody, nobody, nobody, nobody, nobody]);
  expect([teams.leftMark.skin, teams.rightMark.skin]).toEqual(['Arena/img_arena_22.png', 'Arena/img_arena_23.png']);
  // Only the left team was given a power, so these words are its own.
  await game.sees('战力:12000');
  showFacingTeams(teams, { ...won, right: { heroes: 'hidden', words: '已隐藏' }, winner: undefined });
  // As a set, nine equal pictures become one. Any hero or empty place that still showed would add
  // a second entry and give the line-up away.
  expect([new Set(iconsOf(teams.rightGrid)), teams.rightMark.visible]).toEqual([new Set(['?']), false]);
});
