/** A team that is saved for one mode fights there, and nowhere else. */
import { expect, test, vi } from 'vitest';
import { getInstance, getInstance2 } from '../src/core/registry.ts';
import { FightCMD } from '../src/game/battle/FightCMD.ts';
import type { FightService } from '../src/game/battle/FightService.ts';
import { HeroDmblCMD } from '../src/game/common/HeroDmblCMD.ts';
import { arrangeTeam } from '../src/game/guild/boss/popUps.ts';
import { LineupEditor } from '../src/game/lineup/draft/LineupEditor.ts';
import { gridHeroes } from '../src/game/lineup/draft/team.ts';
import type { LineupMode } from '../src/game/lineup/mode.ts';
import type { TeamSet } from '../src/game/lineup/modes/teamSet.ts';
import { readSeats } from '../src/game/lineup/record.ts';
import { openTrial } from '../src/game/secretrealm/hub/trials.ts';
import { shuraLineup } from '../src/game/secretrealm/shura/lineup.ts';
import { setType as ringSets } from '../src/game2/crossarena/sixring/teams.ts';
import { setType as citySets } from '../src/game2/imperialcity/teams.ts';
import { HOUR } from '../standin/area.ts';
import { dungeons as dailyDungeons } from '../standin/areas/daily/dungeons.ts';
import { saveLineup } from '../standin/areas/lineup/lineups.ts';
import { coverWindow } from './support/activities.ts';
import { allComes, comeIn, enterGame, type Game, START } from './support/enterGame.ts';

/** A time at which the guild battle is on. */
const NOON = START + 2 * HOUR;

const views = () => getInstance('ViewControl');
/**
 * The heroes that FightDmblService holds for a fight type, in its own order. Callers sort them
 * before they compare.
 */
const idsIn = (fightType: number): number[] =>
  getInstance('FightDmblService')
    .getSide(fightType)
    .map(({ info }) => info.heroId);

/**
 * Camp 0 as it stands in the fight, without heroes that HeroService doesn't find among the
 * player's. sort() without a comparator orders the ids as text, so 1000 comes before 503. That
 * does no harm as long as the other side of a comparison is sorted the same way.
 */
const ownSide = ({ heroManager }: FightService): number[] =>
  heroManager
    .getHerosByCamp(0, false)
    .map(({ data }) => data.heroId)
    .filter((heroId) => getInstance('HeroService').getHeroDataById1(heroId))
    .sort();

/** How the player comes to the board of each mode that has a team of its own. */
const boards: Record<string, readonly [fightType: number, open: (game: Game) => unknown]> = {
  tower: [FightCMD.TOWER, () => getInstance('TowerService').challengeBuZhen()],
  'camp tower': [
    FightCMD.TOWER4,
    async (game) => {
      getInstance('TowerSubService').open(4);
      await game.settle();
      getInstance('TowerSubService').camps[4].challengeBuZhen();
    },
  ],
  arena: [
    FightCMD.ARENA,
    async (game) => {
      getInstance('ArenaService').rushEnemy(true);
      // The first rival can be chosen only once the list asked for above is there.
      await game.settle();
      getInstance('ArenaService').chooseRival(getInstance('ArenaService').getEmenyArr()[0]!);
    },
  ],
  'official posts': [
    FightCMD.OFFICEPOST,
    async (game) => {
      await game.open('OfficePostControl');
      getInstance('OfficePostService').choose(74, 7);
    },
  ],
  'secret realm': [
    FightCMD.SECRET,
    async (game) => {
      await game.open('SecretOccupyControl');
      getInstance('SecretService').occupation.choose(1);
    },
  ],
  shura: [
    FightCMD.SHURA_FIGHT,
    async (game) => {
      openTrial('shura');
      await game.settle();
      // The test adds this panel itself, but through the same addPanel that the test below spies
      // on, so the mode is found there as for the other boards.
      views().addPanel('AdChallengeControl', shuraLineup);
    },
  ],
  'daily dungeons': [
    FightCMD.DAYCOPY,
    () => {
      const dungeons = getInstance('DayCopyService');
      dungeons.challengeBuZhen(dungeons.getArr(1)[0]!.id, 2);
    },
  ],
  legends: [
    FightCMD.HEROES_TRIED,
    async (game) => {
      openTrial('heroesTried');
      await game.tap('名动一方');
      await game.tap('x_fight');
    },
  ],
  'guild boss': [
    FightCMD.GUILD_BOSS,
    async (game) => {
      await game.open('GuildBossControl');
      arrangeTeam();
    },
  ],
  'guild battle': [
    FightCMD.GUILD_BATTLE,
    async (game) => {
      await game.open('GuildBattleControl');
      // The flattened list can have gaps, so the last entry that is a city is taken.
      const cities = getInstance('GuildBattleService').getCityDataArr(true).flat();
      getInstance('GuildBattleAttacks').planAttack(cities.findLast((city) => city !== undefined)!, 1);
    },
  ],
  'purgatory trial': [FightCMD.LIANYUTRIAL, () => getInstance('LianYuTrialService').challenge()],
  'camp trial': [
    FightCMD.LIANYUTRIAL_CAMP,
    async (game) => {
      openTrial('campTrial');
      await game.settle();
      getInstance2('LianYuTrialCampService').challenge();
    },
  ],
  'cross-server ladder': [
    FightCMD.KUAFUJINGJI,
    async (game) => {
      await game.open('ChallengeControl');
      await game.tap('contest6');
      await game.settle();
      getInstance2('KfSportsService').chooseRival(getInstance2('KfSportsService').getUserInfo(29)!);
    },
  ],
  'star temple': [
    FightCMD.ZIWEISEHNDIAN,
    async (game) => {
      openTrial('starTemple');
      await game.settle();
      getInstance2('ShenDianCopyService').enter(getInstance2('ShenDianCopyService').getArr(1)[3]!);
    },
  ],
};

/** Changes the team on the board that has opened, and goes into the fight with it. */
async function fightWithOwnTeam(game: Game, mode: LineupMode): Promise<number[]> {
  const editor = new LineupEditor(mode);
  // Builds a new array at each call, so the loop below isn't disturbed when setBattleArr changes
  // the slots.
  const team = () => [...editor.team.slots.values()];
  // Boards that don't take every team, such as one of a single camp, get the team that the game suggests.
  if (mode.maySave || !team().length) editor.handleAutoBattle();
  else for (const hero of team().slice(1)) editor.setBattleArr(hero);
  // settle() starts while confirm() is still pending, so the game can move on during the wait. The
  // team is read after both, as the editor then holds it.
  await Promise.all([editor.confirm(), game.settle()]);
  return gridHeroes(editor.team).map(({ heroId }) => heroId);
}

test.each(Object.entries(boards))('%s: the team on its board fights', async (_, [fightType, open]) => {
  const game = await enterGame({ time: NOON });
  // Taken before the board opens, as the measure for both later checks: the mode's team must
  // differ from it, and the adventure must still have it afterwards.
  const main = idsIn(FightCMD.ADVENTURE);
  // The spy lets the calls through and only records them. It must be in place before the board
  // opens, or the mode handed to the panel would be missed.
  const opened = vi.spyOn(views(), 'addPanel');
  await open(game);
  await game.settle();
  // The latest board counts, since other panels may open on the way to it. Its second argument is
  // the mode that the editor needs. If no board has opened, taking the undefined call apart throws
  // and the test fails here.
  const [, mode] = opened.mock.calls.findLast(([control]) => /^(HeroDmbl|AdChallenge)Control$/.test(String(control)))!;
  // A look at the bag in between changes nothing.
  await coverWindow(game);
  const team = await fightWithOwnTeam(game, mode as unknown as LineupMode);
  const fight = getInstance('FightControl').getFightService(fightType);
  await game.until(() => fight.isFighting, 'No fight begins', 60_000);
  expect(ownSide(fight)).toEqual(team.sort());
  // Both arrays are sorted in place, team on the line above and main here. The next line relies on
  // that: it sorts only the new list and compares it with main.
  expect(team).not.toEqual(main.sort());
  expect(idsIn(FightCMD.ADVENTURE).sort()).toEqual(main);
});

// Each row starts a fight without passing through the team's board, so the team has to come from
// what the server has saved.
test.each<[string, number, () => void]>([
  ['the automatic climb', FightCMD.TOWER, () => getInstance('TowerService').setAuto(true)],
  [
    'a skipped fight in the arena',
    FightCMD.ARENA,
    () => {
      getInstance('ArenaService').setSkipStage(true);
      getInstance('ArenaService').chooseRival(getInstance('ArenaService').getEmenyArr()[0]!);
    },
  ],
  [
    'a daily dungeon after a quick victory',
    FightCMD.DAYCOPY,
    () => {
      const dungeons = getInstance('DayCopyService');
      dungeons.challengeBuZhen(dungeons.getArr(1)[0]!.id, 1);
    },
  ],
])('%s right after the login waits for its team', async (_, fightType, begin) => {
  // Hero 503 alone in slot 1. The player must own him, because ownSide drops heroes that
  // HeroService doesn't find.
  const saved = { formationId: 1, formationMsg: '1:503' };
  const game = await enterGame({
    has: '503:8:0',
    // The team is saved under the keys of all three modes, so that one preparation serves each
    // row. The round set for the daily dungeons matters to the last row only.
    prepare: (player) => {
      for (const key of [HeroDmblCMD.TTTATTACK, HeroDmblCMD.JJCATTACK, HeroDmblCMD.MRSLATTACK])
        saveLineup(player, key, saved);
      dailyDungeons(player).rounds[1] = 1;
    },
  });
  await comeIn(game, 200);
  // The arena row takes its rival from this list, so it is asked for ahead of the check that the
  // teams are still unknown.
  getInstance('ArenaService').rushEnemy(true);
  await game.passTime(500);
  const fight = getInstance('FightControl').getFightService(fightType);
  // Makes sure of the premise: if the teams had already been told, the fight would have nothing to
  // wait for and the test would prove nothing.
  expect(getInstance('FightDmblService').told.isKnown).toBe(false);
  begin();
  await game.until(() => ownSide(fight).length > 0, 'No fight begins', 5000);
  // Lets the rest of the login arrive before the last look, so a late answer that changed the side
  // in the fight would show.
  await allComes(game);
  expect(ownSide(fight)).toEqual([503]);
});

test('the automatic climb begins although the player has gone on before its team was told', async () => {
  const game = await enterGame();
  await comeIn(game, 200);
  const tower = getInstance('TowerService');
  // The climb can't be started sensibly before the service has its next floor, but the teams must
  // still be unknown at that moment, as the next line checks.
  await game.until(() => tower.next > 0);
  expect(getInstance('FightDmblService').told.isKnown).toBe(false);
  tower.setAuto(true);
  // Another window opens between the order to climb and the arrival of the team. The fight must
  // begin all the same.
  await game.open('MountControl');
  await game.until(() => tower.isFighting, 'No fight begins', 5000);
  await allComes(game);
});

/**
 * The taps are names parted by spaces, carried out from left to right after the tap on the cell; a
 * name that stands twice is tapped twice. The teams are given as a function because the services
 * belong to the game that the test has yet to enter.
 */
const contests: Record<string, readonly [fightType: number, cell: string, taps: string, teams: () => TeamSet]> = {
  'six-ring arena': [
    FightCMD.LIUDAOLEITAI,
    'contest13',
    'x_fightBtn1 x_fight',
    () => getInstance2('LDLTFightService').sets[ringSets.attack],
  ],
  'imperial city': [
    FightCMD.HUANGCHENGZHENGBA,
    'contest12',
    'x_fightBtn3 下一队 下一队 x_btnSave',
    () => getInstance2('HuangChengZbDmblService').sets[citySets.attack],
  ],
  'throne war': [FightCMD.WANGZUOZHENGBA, 'contest8', 'x_fightBtn x_fightBtn', () => getInstance2('WZDmblService').set],
};

test.each(Object.entries(contests))('%s: its teams fight one after another', async (_, row) => {
  const [fightType, cell, taps, teams] = row;
  const game = await enterGame();
  await game.open('ChallengeControl');
  await game.scrollTo(cell);
  for (const target of [cell, ...taps.split(' ')]) {
    await game.tap(target);
    // The next name is looked for only when the effects of this tap have settled, since it may
    // stand in a window that the tap has opened.
    await game.settle();
  }
  const fight = getInstance('FightControl').getFightService(fightType);
  for (const team of [1, 2]) {
    await game.until(() => fight.uiIsStart, 'No fight begins', 60_000);
    // Only slots below 10 count as heroes on the field. With the pairs 1 and 503, 10 and 7, the
    // list keeps 503 and drops 7.
    const saved = readSeats(teams().recordOf(team).formationMsg).flatMap(([slot, id]) => (slot < 10 ? id : []));
    expect(ownSide(fight)).toEqual(saved.sort());
    // Cuts the first team's fight short so that the second team's turn comes. The same service
    // object carries both fights, so the next round of the loop waits on it again.
    fight.jumpOver();
    await game.settle();
  }
});
