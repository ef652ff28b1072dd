/** A team that is saved for one mode fights there, and nowhere else. */
import { expect, test, vi } from 'vitest';
import { getInstance, getInstance2 } from '../src/core/registry.ts';
import { FightCMD } from '../src/game/battle/FightCMD.ts';
import { arrangeTeam } from '../src/game/guild/boss/popUps.ts';
import { LineupEditor } from '../src/game/lineup/draft/LineupEditor.ts';
import { gridHeroes } from '../src/game/lineup/draft/team.ts';
import type { LineupMode } from '../src/game/lineup/mode.ts';
import { openTrial } from '../src/game/secretrealm/hub/trials.ts';
import { shuraLineup } from '../src/game/secretrealm/shura/lineup.ts';
import { enterGame, type Game } from './support/enterGame.ts';

const views = () => getInstance('ViewControl');
const idsIn = (fightType: number): number[] =>
  getInstance('FightDmblService')
    .getSide(fightType)
    .map(({ info }) => info.heroId);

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
  const team = () => [...editor.team.slots.values()];
  // Some take only heroes of their camp, and a number of them.
  if (mode.maySave || !team().length) editor.handleAutoBattle();
  else for (const hero of team().slice(1)) editor.setBattleArr(hero);
  await Promise.all([editor.confirm(), game.settle()]);
  return gridHeroes(editor.team).map(({ heroId }) => heroId);
}

test.each(Object.entries(boards))('%s: the team on its board fights', async (_, [fightType, open]) => {
  const game = await enterGame();
  const main = idsIn(FightCMD.ADVENTURE);
  const opened = vi.spyOn(views(), 'addPanel');
  await open(game);
  await game.settle();
  const [, mode] = opened.mock.calls.findLast(([control]) => /^(HeroDmbl|AdChallenge)Control$/.test(String(control)))!;
  const team = await fightWithOwnTeam(game, mode as unknown as LineupMode);
  const fight = getInstance('FightControl').getFightService(fightType);
  await game.until(() => fight.isFighting, 'No fight begins', 60_000);
  const side = fight.heroManager.getHerosByCamp(0, false).map(({ data }) => data.heroId);
  expect(side.filter((heroId) => getInstance('HeroService').getHeroDataById1(heroId)).sort()).toEqual(team.sort());
  expect(team).not.toEqual(main.sort());
  expect(idsIn(FightCMD.ADVENTURE).sort()).toEqual(main);
});
