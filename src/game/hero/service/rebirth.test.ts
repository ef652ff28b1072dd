/*
 * Checks what the player gets back when a hero is reborn or converted, and which heroes are
 * refused. A rebirth that is allowed asks for confirmation, so the tests tap the button before
 * they look for its result. A conversion takes a list of ids and depends on the saved line-ups, so
 * some tests start it while these are still on their way. The last test sets line-ups directly to
 * show how each kind of text is read.
 */
import { expect, test, vi } from 'vitest';
import { saveLineup } from '../../../../standin/areas/lineup/lineups.ts';
import { support } from '../../../../standin/areas/purgatory/infernal/trial.ts';
import { joined } from '../../../../standin/server/things.ts';
import { allComes, comeIn, enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';

const heroes = () => getInstance('HeroService');
const hero = (id: number) => heroes().getHeroDataById1(id)!;

test('a paid rebirth resets the confirmed hero, returns what the preview showed, and leaves him deployed', async () => {
  // The things to be returned start at 0, so what is held afterwards is exactly what the rebirth
  // gave. The 50 ingots just cover its price.
  const game = await enterGame({ has: '1:1:50#1:5:0#2:5:0#2:1:0#206:8:0#90001:5:0' });
  const preview = heroes().beRebornAward(206);
  // Selects another hero, so that the request for 206 proves that the id passed in counts and not
  // the selection.
  heroes().setSelectHeroId(102);
  heroes().beReborn(206);
  await game.sees(/该英雄已上阵，是否花费50元宝/);
  await game.tap('确定');

  expect(game.asked(30108)).toEqual([{ heroId: 206 }]);
  expect(hero(206)).toMatchObject({ heroLv: 1, heroBreak: 0, heroStar: 0, talentArr: [], go_into_battle: 1 });
  const things = joined([preview]).split('#');
  // Puts the number now held in place of each previewed number; the list stays equal to itself
  // only if every amount matches.
  expect(things.map((thing) => thing.replace(/\d+$/, String(game.holds(thing))))).toEqual(things);
  expect(game.holds('1:1')).toBe(0);
});

test('without ingots only a free rebirth goes through', async () => {
  const game = await enterGame({ has: '1:1:0' });
  heroes().beReborn(106);
  await game.tap('确定');
  await game.sees('数量不足');
  expect(game.asked(30108)).toEqual([]);

  heroes().beReborn(103);
  await game.sees(/剩余免费次数：3次/);
  await game.tap('确定');
  expect(hero(103).heroLv).toBe(1);
});

test('an ascended hero first gives up his ascension, and keeps level and stars', async () => {
  const game = await enterGame({ has: '105:8:0#90002:5:0' });
  expect(heroes().beRebornAward(105)).toBe('105:7:1:0:0:-1#105:8:30#90002:5:18');
  heroes().beReborn(105);
  await game.tap('确定');
  // No 30108 goes out, the command of an ordinary rebirth, and the shards and props match the
  // preview: 30 and 18.
  expect([game.asked(30108), game.holds('105:8'), game.holds('90002:5')]).toEqual([[], 30, 18]);
  expect(hero(105)).toMatchObject({ heroLv: 170, heroStar: 20, godBXActivation: 0, apotheosisLv: 0 });
});

test('a hero in the god-of-war hall has its level, and is neither reborn nor converted', async () => {
  playServer();
  const game = await enterGame();
  const hall = getInstance('GodOfWarService');
  vi.spyOn(hall, 'getIsCao').mockImplementation((id) => id === 503);
  vi.spyOn(hall, 'getLv').mockReturnValue(90);
  // The hall's level 90 replaces the hero's own, which `getLv(false)` still gives as 1.
  expect([hero(503).getLv(), hero(503).getLv(false), hero(503).getIsTransform()]).toEqual([90, 1, false]);
  heroes().beReborn(503);
  await game.sees('该英雄正在武神殿中，无法重生');
});

test('conversion asks for the saved line-ups first, and takes only those who are free and untrained', async () => {
  // Hero 404 is lent to friends, and 403 is trained.
  const game = await enterGame({ has: '503:8:0#104:8:0', prepare: (player) => support.lend(player, 1, 404) });
  // The selected hero is himself converted below, so the selection must then pass to a hero who is
  // still there.
  heroes().setSelectHeroId(104);
  heroes().heroTransform([104, 404, 403, 503]);
  await game.view('PropGongXiUi');
  expect([game.asked(30122), game.asked(30121)]).toEqual([[{}], [{ conversionParam: '503:104' }]]);
  expect([heroes().getAllHeroData().length, game.holds('503:8'), game.holds('104:8')]).toEqual([18, 60, 20]);
  expect(heroes().getHeroDataById()).not.toBeNull();

  heroes().heroTransform([403]);
  await game.sees('所选英雄都无法转换');
  // The counts are unchanged from the first conversion: with no hero left to convert, not even the
  // line-ups are asked for again.
  expect([game.asked(30122).length, game.asked(30121).length]).toEqual([1, 1]);
});

test('nobody in an attack team is converted, also right after the login', async () => {
  const game = await enterGame({
    has: '503:8:0',
    prepare: (player) => saveLineup(player, HeroDmblCMD.TTTATTACK, { formationId: 1, formationMsg: '1:503' }),
  });
  await comeIn(game, 200);
  heroes().heroTransform([503]);
  await game.sees('所选英雄都无法转换');
  // Waits for the rest of the login, so that a conversion sent late would be counted too.
  await allComes(game);
  expect(game.asked(30121)).toEqual([]);
});

test('a conversion right after the tab was opened waits for the line-ups, too', async () => {
  const game = await enterGame({ has: '503:8:0' });
  await comeIn(game, 200);
  // Asks for the line-ups as opening the tab does; the conversion on the next line starts before
  // they can have arrived.
  heroes().getDefendMsg();
  heroes().heroTransform([503]);
  await game.view('PropGongXiUi');
  await allComes(game);
  expect(game.holds('503:8')).toBe(60);
});

// The key decides how a text is read. In position:id pairs `503:101` puts hero 101 at position
// 503, so 503 is free, while in a list of ids a leading 503 is the hero himself.
test.each([
  ['a team', HeroDmblCMD.HEROFJJJC, '1:101#5:503', false],
  ['the support slot', HeroDmblCMD.HEROFJJJC, '1:101#10:503', false],
  ["the dungeon's list of ids", HeroDmblCMD.HEROFJXGDB, '503:101:102', false],
  ['a loan', HeroDmblCMD.HEROFJZYSLZY, '503', false],
  ['a position that has his number', HeroDmblCMD.HEROFJJJC, '503:101', true],
  ['an empty line-up', HeroDmblCMD.HEROFJZYSLZY, '', true],
])('whether %s lets hero 503 be converted', async (_, key, saved, isFree) => {
  await enterGame();
  heroes().setDefendDmbl(key, saved);
  expect(heroes().getHeroTransform(hero(503))).toBe(isFree);
});
