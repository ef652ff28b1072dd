import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { open } from '../../../../test/support/FakeBag.ts';
import { beginGame, endGame } from '../../../../test/support/FakeGame.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { family } from '../../../engine/family.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { Sound } from '../../../ui/Sound.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import type { HeroTipsItem } from './HeroTipsItem.ts';
import { pastSkills } from './pastSkills.ts';

// makeView finds a view by its registered name, so the modules that call registerView have to be
// loaded before the first test runs.
await import('../../../login/packages/game.ts');

const MORTAL = 1;
const GOD = 2;
const hero = {
  name: 'hero',
  quality: 5,
  race: 1,
  classes: 2,
  heroType: 'tank',
  skill: '1:1',
  gainSound: 'voice',
  imageAction: 'hero.sk',
};
/**
 * The second hero alone has an apotheosisStarType and so counts as ascending. In the row of the
 * past, the skill ids 0 and 9 have no row in skillConfig and drop out, which leaves skills 1 and
 * 3.
 */
const tables = {
  heroConfig: [
    { id: MORTAL, ...hero, hp: 10, atk: 4, def: 3, sp: 2 },
    { id: GOD, ...hero, hp: 10, apotheosisStarType: 1 },
  ],
  skillConfig: [1, 2, 3].map((id) => ({ id, skillId: id, lv: 1, castType: id === 2 ? 1 : 2, icon: `skill${id}.png` })),
  talentConfig: [1, 501, 502].map((id) => ({ id, icon: `talent${id}.png` })),
  pastHeroesConfig: [
    { id: 1, ...hero, heroId: MORTAL, lv: 180, star: 3, skillId: '1#0#9#3', progressTalent: '0', hp: 900 },
  ],
};

/**
 * Has just the members that the pop-up reads. `more` is spread last, so a test can replace any one
 * of them.
 */
const owned = (more: Partial<HeroInfo> = {}): HeroInfo =>
  ({
    heroId: MORTAL,
    heroConfig: { id: MORTAL, ...hero },
    skinConfig: null,
    hp: 55.9,
    atk: 1,
    def: 1,
    sp: 1,
    getLv: () => 30,
    getImageAction: () => 'own.sk',
    getStarIcon: () => 'own.png',
    getPowerStr: () => 'z9',
    getIsDengXian: () => false,
    getBXDengXian: () => false,
    getSatrNum: () => 3,
    getStarDataByStarLv: () => ({ starLv: 3, starNum: 2 }),
    ...more,
  }) as HeroInfo;

/**
 * The handlers read nothing but the target of a touch, so that is all it carries.
 */
const tap = (view: Node, target: Node) => view.emit('tap', { target } as unknown as Touch);

beforeEach(() => {
  beginGame({ tables: tables as never });
  vi.spyOn(getInstance('HeroService'), 'getHeroMaxLv').mockReturnValue(240);
  vi.spyOn(getInstance('HeroService'), 'getTipsSkillData').mockReturnValue([]);
  // Returns the stage unchanged, so a starLv of 3 means three stars.
  vi.spyOn(getInstance('HeroService'), 'getStarNum').mockImplementation((stage) => stage);
  vi.spyOn(getInstance('PowerUtil'), 'getPower').mockReturnValue(123_456);
});
afterEach(() => {
  vi.restoreAllMocks();
  endGame();
});

test('a hero is shown as he is, or at full growth when he is not owned or the tables are asked for', () => {
  const seen = (heroId: number, isConfig: boolean) => {
    const view = open(makeView('HeroTips', { heroId, isConfig }));
    // Read before the pop-up is closed, in the order level, hp, stars, ascension picture.
    const shown = [view.x_lvLab.text, view.x_hpLab.text, view.x_starGroup.visible, view.x_xianImg.visible];
    view.cost();
    return shown;
  };
  // No hero is owned yet, so the tables answer: 240 is the mocked top level and 10 the hp of the
  // row.
  expect(seen(MORTAL, false)).toEqual(['240', '生命 10', false, false]);
  expect(seen(GOD, true)).toEqual(['240', '生命 10', false, true]);
  // The hp of 55.9 is rounded down to 55.
  const find = vi.spyOn(getInstance('HeroService'), 'getHeroDataById1').mockReturnValue(owned());
  expect(seen(MORTAL, false)).toEqual(['30', '生命 55', true, false]);
  // The spy would still return the owned hero, but isConfig keeps HeroTips from asking.
  expect(seen(MORTAL, true)).toEqual(['240', '生命 10', false, false]);
  // The ascension picture now shows, and the stars vanish although the hero still has three.
  find.mockReturnValue(owned({ getBXDengXian: () => true }));
  expect(seen(MORTAL, false)).toEqual(['30', '生命 55', false, true]);
  find.mockReturnValue(owned({ getSatrNum: () => 0 }));
  expect(seen(MORTAL, false)).toEqual(['30', '生命 55', false, false]);
});

test("another player's hero shows what that player has told, and no further attributes", () => {
  // The first four values are hp, atk, def and sp, hence hp 7 instead of the hero's own 55.9, and
  // speed 4. The fifth must not appear.
  getInstance('ChatService').showShuxing = [7, 6, 5, 4, 0];
  const shared = owned();
  const view = open(makeView('HeroTips', { heroId: MORTAL, isConfig: false }, shared));
  expect([view.x_hpLab.text, view.x_spLab.text, view.x_attTipBtn.visible]).toEqual(['生命 7', '速度 4', false]);
  expect(getInstance('ChatService').chatHeroInfo).toBe(shared);
  // Three stars come from starLv 3, and the 2 in the picture's name from starNum 2.
  expect(
    family(view, 'x_starNum')
      .filter((star) => star.visible)
      .map(({ skin }) => skin),
  ).toEqual(Array(3).fill('PublicImage/HeroStar/img_big_star_2.png'));
  // Closing clears the shared hero, and opening tips without one writes undefined as well.
  view.cost();
  open(makeView('HeroTips', { heroId: MORTAL, isConfig: true }));
  expect(getInstance('ChatService').chatHeroInfo).toBeUndefined();
});

test('the voice ends with the pop-up, and is heard again when the hero has grown', () => {
  const speak = vi.spyOn(getInstance('HeroService'), 'playHeroVoice').mockReturnValue('voice');
  const hush = vi.spyOn(Sound, 'stopHeroVoice').mockReturnValue();
  const view = open(makeView('HeroTips', { heroId: MORTAL, isConfig: true }));
  // The voice is heard once on opening and once more here, as recvMsg runs initData again.
  Message.send(MsgCMD.RUSH_HERO_POWER);
  expect(speak).toHaveBeenCalledTimes(2);
  tap(view, view.x_heroBoxMask);
  expect(hush).toHaveBeenLastCalledWith('voice');
  expect(view.destroyed).toBe(true);
});

test('the strip is as wide as up to four skills; the first one is always the ordinary blow', () => {
  const view = open(makeView('HeroMemoryTips', 1));
  const { width } = view.x_skillList;
  // Skills 1 and 3 and one talent make three cells: 3 * 136 - 30 = 378.
  expect([width, view.x_hpLab.text, view.x_lvLab.text]).toEqual([3 * 136 - 30, '生命 900', '180']);
  // Both skills have castType 2, yet the first shows badge 3 because its id is 1. The talent has
  // no badge.
  const cells = [0, 1, 2].map((i) => view.x_skillList.cellAt(i) as HeroTipsItem);
  expect(cells.map(({ x_skillType, x_talent }) => [x_skillType.skin, x_talent.visible])).toEqual([
    ['Hero/img_tips3.png', false],
    ['Hero/img_tips2.png', false],
    ['', true],
  ]);
  // Five records are more than the four that the strip is fitted to, so its width stays at 378.
  view.addSkillShow(Array(5).fill(cells[0]!.data));
  expect(view.x_skillList.width).toBe(width);
});

test('a hero of the past has the skills of his row and his last talent', () => {
  // Two talents are listed, and only the last, 502, is to come out behind the skills.
  const row = { ...tables.pastHeroesConfig[0]!, progressTalent: '3:501#5:502' } as never;
  expect(pastSkills(row).map(({ type, skill }) => [type, skill.id])).toEqual([
    [1, 1],
    [1, 3],
    [2, 502],
  ]);
  expect(pastSkills(row).at(-1)).toMatchObject({ unlockLv: 3, isMax: true });
  // Without skills the result is empty, even though the row still names talents.
  expect(pastSkills({ ...(row as object), skillId: '' } as never)).toEqual([]);
});
