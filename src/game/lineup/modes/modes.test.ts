import { expect, test, vi } from 'vitest';
import { noLineup } from '../../../../standin/areas/lineup/lineups.ts';
import { coverWindow } from '../../../../test/support/activities.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { lineupHero } from '../../../../test/support/lineupHero.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import * as viewIds from '../../../ui/viewIds.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { HeroInfo } from '../../hero/HeroInfo.ts';
import { HeroIconBaseIteam } from '../board/HeroIconBaseIteam.ts';
import { LineupEditor } from '../draft/LineupEditor.ts';
import { type Team, writeTeam } from '../draft/team.ts';
import type { LineupMode } from '../mode.ts';
import type { LineupRecord } from '../record.ts';
import { campConditions, dailyConditions } from './conditions.ts';
import { memoryLineup } from './memory.ts';
import { ownedHero, ownedLineup } from './owned.ts';
import { TeamSet } from './teamSet.ts';
import { getRaceHeroData, withLoan } from './trials.ts';

const FRIEND = 77;
/**
 * A team as "slot:heroId" pairs joined by "#": '1:1#3:2' puts hero 1 in slot 1 and hero 2 in slot
 * 3.
 */
const seats = (team: Team) => writeTeam(team).formationMsg;
/**
 * Power falls as the id rises, from 99 for hero 1 to 93 for hero 7, so one-key choices by power go
 * in id order.
 */
const pool = [1, 2, 3, 4, 5, 6, 7].map((id) => lineupHero(id, { power: 100 - id }));

/**
 * Hero 1 is in the first two records on purpose, and the third team has no record. `more` is
 * spread last, so a case can replace any member, the team sizes included.
 */
const threeTeams = (more: Partial<LineupMode> = {}): LineupMode => ({
  teamSizes: [2, 3, 5],
  pool: () => pool,
  records: () => [{ formationId: 1, formationMsg: '1:1#3:2' }, { formationId: 1, formationMsg: '1:3#3:1' }, undefined],
  save: async () => true,
  ...more,
});

test('a hero stands in one team, and taking him from another asks first', async () => {
  const game = await enterGame();
  const editor = new LineupEditor(threeTeams());
  // The earlier team keeps a hero whom two records name: '1:3#3:1' loads as '1:3' because team 1
  // already holds hero 1.
  expect(editor.teams.map(seats)).toEqual(['1:1#3:2', '1:3', '']);
  // Hero 3 stands in team 2, but team 1 has both of its two places taken. Agreeing to the move
  // must not take him out of team 2 when there is no room for him.
  editor.setBattleArr(pool[2]!);
  await game.tap('确定');
  await game.sees('上阵人数已满');
  expect(editor.teams.map(seats)).toEqual(['1:1#3:2', '1:3', '']);
  editor.showTeam(1);
  editor.setBattleArr(pool[0]!);
  await game.sees('该英雄已在第1队上阵，是否调到第2队？');
  await game.tap('确定');
  expect(editor.teams.map(seats)).toEqual(['3:2', '1:3#3:1', '']);

  // Here heroes of other teams are left out of the list instead of being asked for. The first call
  // takes hero 1 out of team 1, the second puts hero 6 in; the list then starts with the team, 2
  // and 6, and lacks only hero 3 of team 2.
  const relay = new LineupEditor(threeTeams({ hidesOtherTeams: true }));
  relay.setBattleArr(pool[0]!);
  relay.setBattleArr(pool[5]!);
  expect(relay.getHeroData('class', 0).map((hero) => hero.heroId)).toEqual([2, 6, 1, 4, 5, 7]);
});

test('a mode may ask before a team is left, and nothing is saved once the board has closed', async () => {
  await enterGame();
  const save = vi.fn(async () => true);
  const answers: (() => void)[] = [];
  // `beforeNext` only collects the callbacks, so the case decides when the player "answers".
  // `savesUnchanged` matters: an untouched line-up would otherwise skip `save` anyway, and the
  // last check would prove nothing.
  const editor = new LineupEditor(
    threeTeams({ teamSizes: [2, 3], save, savesUnchanged: true, beforeNext: (_, __, goOn) => answers.push(goOn) }),
  );
  await editor.confirm();
  expect(editor.teamIndex).toBe(0);
  answers[0]!();
  expect(editor.teamIndex).toBe(1);
  await editor.confirm();
  editor.close();
  // The answer for the last team arrives after closing; it must not reach `save`.
  answers[1]!();
  expect(save).not.toHaveBeenCalled();
});

test('the board walks through the teams, refuses an empty one, and saves all of them once', async () => {
  const [save, afterSave] = [vi.fn(async (_: readonly Team[]) => true), vi.fn()];
  const game = await enterGame();
  await game.open('AdChallengeControl', threeTeams({ save, afterSave, hidesOtherTeams: true }));
  await game.tap('x_classes3');
  await game.tap('下一队');
  expect((await game.view('AdChallengePanelUi')).x_selectClass0.visible, 'all heroes are listed again').toBe(true);
  await game.tap('下一队');
  await game.seesNo('英雄1');
  await game.tap('挑战');
  await game.sees('第3队至少要上阵一名英雄');
  await game.tap('一键上阵');
  // The second tap comes too soon after the first and is refused, so the team filled by the first
  // one stays.
  await game.tap('一键上阵');
  await game.sees('操作太快了');
  await game.tap('挑战');
  // One call carries all three teams. Heroes 1 to 3 are taken, so the one-key choice for team 3
  // finds just 4 to 7, one fewer than its five places.
  expect(save.mock.calls.map(([teams]) => teams.map(seats))).toEqual([['1:1#3:2', '1:3', '1:4#3:5#5:6#7:7']]);
  expect(afterSave).toHaveBeenCalledOnce();
});

test('who comes back to the board finds his teams, and a free place where a hero has gone', async () => {
  const save = vi.fn(async (_: readonly Team[]) => true);
  // A copy, since the case removes a hero from it and `pool` serves the other cases too.
  const owned = [...pool];
  const game = await enterGame();
  await game.open('AdChallengeControl', threeTeams({ pool: () => owned, save }));
  await game.tap('下一队');
  await game.tap('一键上阵');
  // One-key deploy had made team 2 '1:3#3:4#5:5'. Index 3 is hero 4, so on return slot 3 is empty
  // and hero 5 keeps slot 5 instead of moving up.
  await coverWindow(game, () => owned.splice(3, 1));
  await game.tap('下一队');
  await game.tap('一键上阵');
  await game.tap('x_btnSave');
  expect(save.mock.calls.map(([teams]) => teams.map(seats))).toEqual([['1:1#3:2', '1:3#5:5', '1:6#3:7']]);
});

// Each row gives what changes in the record while the draft is away, then where the reopened team
// differs from that record. Draft heroes survive a change of talismans or machine, but not a
// change of the saved heroes.
test.each<[string, LineupRecord, LineupRecord]>([
  ['goes on with what is saved apart', { saveTalisman: '1:5', dressAppliance: 7 }, { formationMsg: '1:1#3:4' }],
  ['gives way to heroes who were saved since', { formationMsg: '1:2' }, {}],
])('a draft that was left %s', async (_, changed, kept) => {
  await enterGame();
  let record: LineupRecord = { formationId: 1, formationMsg: '1:1', saveTalisman: '', dressAppliance: 0 };
  // `records` reads the variable anew at each call, so the second editor sees the record assigned
  // below.
  const mode = threeTeams({ teamSizes: [5], records: () => [record] });
  const left = new LineupEditor(mode);
  left.setBattleArr(pool[3]!);
  record = { ...record, ...changed };
  const { team } = new LineupEditor(mode, left);
  const { talismans: saveTalisman, machine: dressAppliance } = team;
  expect({ ...writeTeam(team), saveTalisman, dressAppliance }).toEqual({ ...record, ...kept });
});

test('a save that ends after the board has closed starts no fight', async () => {
  await enterGame();
  const afterSave = vi.fn();
  const editor = new LineupEditor(threeTeams({ teamSizes: [5], savesUnchanged: true, afterSave }));
  // Not awaited here: the board has to close while the save is still under way.
  const saving = editor.confirm();
  editor.close();
  await saving;
  expect(afterSave).not.toHaveBeenCalled();
});

// The lent hero goes one place above the first weaker hero. At 600 that is 500 at index 2, giving
// place 1; at 800 it is 700 at index 1, giving 0. At 1000 the result is held at 0, and at 400
// nobody is weaker, which also gives 0.
test.each([
  [600, 1],
  [800, 0],
  [1000, 0],
  [400, 0],
])('a borrowed hero of power %i has place %i among 900, 700 and 500', (power, place) => {
  const own = [500, 900, 700].map((it) => lineupHero(it, { race: 4, power: it }));
  const hero = lineupHero(1, { race: 5, userId: FRIEND });
  // The hero of race 3 is dropped despite his power of 999, while the lent one of race 5 counts
  // for camp 4. That leaves four heroes.
  const ranked = getRaceHeroData([hero, lineupHero(2, { race: 3, power: 999 }), ...own], 4, { hero, power });
  expect([ranked.length, ranked.indexOf(hero)]).toEqual([4, place]);
});

/**
 * The lent hero has the same `heroId` as the player's own 101 in slot 1, so only the borrow string
 * tells which of the two stands there.
 */
function trial(borrowString: string, more: Partial<LineupMode<HeroInfo>> = {}) {
  const loan = { hero: new HeroInfo({ heroId: 101, heroLv: 1, userId: FRIEND }), power: 5000 };
  const record = () => ({ formationId: 1, formationMsg: '1:101#3:102' });
  const mode = ownedLineup({
    record,
    send: async () => true,
    ...withLoan(
      () => loan,
      () => borrowString,
    ),
    ...more,
  });
  return { editor: new LineupEditor(mode), borrowed: loan.hero };
}

// The number before the colon is the borrowed slot: '1:77' makes slot 1 the friend's, while '0:0'
// gives 0, which means no loan.
test.each([
  ['1:77', [false, true]],
  ['0:0', [true, true]],
  ['', [true, true]],
])('with the borrow string "%s", the heroes are the player\'s: %j', async (text, isMy) => {
  await enterGame();
  expect([...trial(text).editor.team.slots.values()].map((hero) => hero.isMy)).toEqual(isMy);
});

test('the second copy of a hero is refused, or replaces the first where the mode says so', async () => {
  const game = await enterGame();
  const refusing = trial('');
  refusing.editor.setBattleArr(refusing.borrowed);
  await game.sees('同一名英雄不能同时上阵两个');
  expect(refusing.editor.team.slots.get(1)).toBe(ownedHero(101));
  const { editor, borrowed } = trial('', { replacesSecondCopy: true });
  editor.setBattleArr(borrowed);
  // Both copies have id 101, so the team would still be written '1:101#3:102'. The editor must
  // nevertheless count the swap as a change, or it would not be saved.
  expect([editor.team.slots.get(1), editor.team.slots.size, editor.isUnchanged]).toEqual([borrowed, 2, false]);
});

test('a borrowed hero adds his power only beside a hero of the player', async () => {
  await enterGame();
  const { editor } = trial('1');
  const lead = getInstance('PowerUtil').getHerosPower([]);
  expect(editor.power).toBeGreaterThan(lead + 5000);
  // Hero 102 already stands in the team, so this takes him out. With the borrowed hero alone,
  // neither his 5000 nor anything else is added to the lead character's power.
  editor.setBattleArr(ownedHero(102)!);
  expect(editor.power).toBe(lead);
});

test('a camp takes races 4 and 5 together, the day of the wave event does not', async () => {
  playServer();
  const game = await enterGame();
  const facade = getInstance('PublicGame2Fun');
  const camp = {
    id: 4,
    race: '人间洪荒',
    getHeroLimited: () => 2,
  } as const;
  vi.spyOn(facade, 'getCampInfo').mockReturnValue(camp);
  // Asks for three heroes of race 4. The same two heroes thus count 2 of 2 for the camp, but 1 of
  // 3 here, where race 5 is not included.
  vi.spyOn(facade, 'getConditionByDayXJMZ').mockReturnValue('4:3');
  const heroes = [lineupHero(1, { race: 4 }), lineupHero(2, { race: 5 })];
  const conditions = (team: Team) => [...campConditions(team), ...dailyConditions(team)];
  await game.open('AdChallengeControl', threeTeams({ teamSizes: [5], pool: () => heroes, conditions }));
  await game.sees('2/2');
  await game.sees('1/3');
});

test.each([
  { isCleared: false, beforeWarPlot: 7, next: 'story' },
  { isCleared: true, beforeWarPlot: 7, next: 'fight' },
  { isCleared: false, beforeWarPlot: 0, next: 'fight' },
])('a level of the memory keeps its required hero and leads to the $next, also when its save fails', async (level) => {
  playServer();
  const game = await enterGame();
  const get = Table.get;
  // The rows have an `id` but no `heroId`, so `requiredHeroes` finds row 3 by its id and falls
  // back to the number 3 itself.
  vi.spyOn(Table, 'get').mockImplementation((name, id) =>
    name === 'pastHeroesConfig' ? ({ id } as never) : get(name, id),
  );
  const row = {
    levelName: '旧事',
    playerHeroes: '1#2#3',
    mustHero: '3',
    npcTeam: '',
    beforeWarPlot: level.beforeWarPlot,
  };
  const steps: string[] = [];
  const editor = new LineupEditor(
    memoryLineup({
      row: row as Row<'pastLevelConfig'>,
      isCleared: level.isCleared,
      makeHero: ({ id }) => lineupHero(id),
      told: () => ({ isKnown: true, ask() {} }),
      record: () => ({ formationId: 1, formationMsg: '1:3' }),
      // `push` returns the new length, so this is false each time and stands for a failed save; it
      // also notes that the save came before the next step.
      save: async ({ formationMsg }) => steps.push(formationMsg) < 0,
      tellStory: () => steps.push('story'),
      fight: () => steps.push('fight'),
    }),
  );
  // Hero 2 joins in slot 3. Hero 3 already stands in slot 1, so choosing him would take him out,
  // which is refused because he is required.
  for (const hero of editor.pool.slice(1)) editor.setBattleArr(hero);
  await game.sees('不能下阵');
  await editor.confirm();
  expect(steps).toEqual(['1:3#3:2', level.next]);
});

test('an unchanged line-up with an empty support slot goes into the fight only through the reminder', async () => {
  playServer();
  await enterGame();
  // The reminder is not shown; its callback is taken from the arguments of the call and run by
  // hand, as if the player had agreed.
  const openView = vi.spyOn(viewIds, 'openView').mockImplementation(() => {});
  const [save, afterSave] = [vi.fn(), vi.fn()];
  await new LineupEditor(threeTeams({ teamSizes: [5], hasSupport: () => true, save, afterSave })).confirm();
  expect(afterSave).not.toHaveBeenCalled();
  const { FunCall, thisObj } = openView.mock.calls[0]![1] as { FunCall(): void; thisObj: object };
  FunCall.call(thisObj);
  // Nothing has changed and `savesUnchanged` is not set, so the fight starts without a save.
  expect([save.mock.calls.length, afterSave.mock.calls.length]).toEqual([0, 1]);
});

test('where hit points are kept, the list shows them and greys the fallen', async () => {
  const game = await enterGame();
  await game.open('HeroDmblControl', threeTeams({ health: ({ heroId }) => (heroId === 1 ? 0 : 0.5) }));
  const { x_heroBaseList } = await game.view('HeroDmblUi');
  const cells = x_heroBaseList.btnArr.filter((cell) => cell instanceof HeroIconBaseIteam);
  const shown = [1, 2].map((id) => cells.find((cell) => cell.data?.heroInfo.heroId === id)!);
  // For each hero: the hit point box, the grey icon, the bar. At 0 the box stays but its bar is
  // hidden; at 0.5 the bar shows and the icon keeps its colour.
  expect(shown.map((cell) => [cell.x_hpBox.visible, cell.x_heroIcon.gray, cell.x_hp.visible])).toEqual([
    [true, true, false],
    [true, false, true],
  ]);
});

test('a reply that lacks a team leaves that team and what it guards as they were', async () => {
  await enterGame();
  const set = new TeamSet({ guardKey: HeroDmblCMD.HEROFJLDLT });
  const record = (formationMsg: string, heroSupportId = 0) => ({ ...noLineup(), formationMsg, heroSupportId });
  expect(set.store([record('1:101'), record('2:102', 304), record('3:103')])).toBe(true);
  // Team 1 is replaced and team 2 keeps '2:102' with its support hero; the false result tells the
  // caller that the reply was incomplete.
  expect(set.store([record('4:105'), undefined, record('3:103')])).toBe(false);
  set.swap(1, 2);
  expect(set.records.map(({ formationMsg }) => formationMsg)).toEqual(['2:102', '4:105', '3:103']);
  expect(set.recordOf(1)).toMatchObject({ formationId: 1, saveTalisman: '', dressAppliance: -1 });
  // The guard text follows the swap: team 2 comes first with its support hero 304 in slot 10. Hero
  // 101 is no longer guarded, since the second reply replaced his team.
  expect(getInstance('HeroService').defendDmbl.get(HeroDmblCMD.HEROFJLDLT)).toBe('2:102#10:304#4:105#3:103');
});
