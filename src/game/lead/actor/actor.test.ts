/*
 * Plays through the choice of talismans as a player would, and checks what reaches the server and
 * the fights. Some tests tap through the pop-up; others call the service directly, where the kind
 * of line-up matters more than the screen. An entry of a set reads slot, talisman, skill:
 * "1:2:90021" is talisman 2 with skill 90021 in slot 1.
 */
import { expect, test, vi } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { LEAGUE_LINEUP } from '../../arena/league/lineups.ts';
import { POST_LINEUP } from '../../arena/posts/lineups.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { INFERNAL_LINEUP } from '../../purgatory/infernal/lineup.ts';
import { SHURA_LINEUP } from '../../secretrealm/shura/lineup.ts';
import { lineupKind } from './saves.ts';

const lead = () => getInstance('LeadActorService');
const skillsIn = (fightType: number) => lead().getFightLead(fightType).talismanSkills;
const TOWER = HeroDmblCMD.TTTATTACK;
const SAVE_ATTACK = 30606;
/**
 * The skills of the four talismans in order, so `slice(0, 2)` stands for the first two being worn.
 */
const SKILLS = [90011, 90021, 90031, 90041];

// The veteran has four talismans and wears the first of them.

test('three talisman skills are set, saved, and taken into battle', async () => {
  const game = await enterGame();
  expect(lead().getRedPoint()).toBe(true);
  await game.open('LeadActorControl');
  await game.tap('x_skillBtn');
  // A worn talisman's button changes its label, so each tap meets the next one. Talismans 2 and 3
  // fill the open slots; the third tap finds none left.
  for (let i = 0; i < 3; i++) await game.tap('佩戴');
  await game.sees('没有空余的法宝位');
  await game.tap('保存');
  expect([skillsIn(FightCMD.ADVENTURE), lead().getRedPoint()]).toEqual([SKILLS.slice(0, 3), false]);
});

test('what was not saved is gone when the pop-up closes', async () => {
  const game = await enterGame();
  await game.show(makeView('LeadSkillPanel', 1));
  await game.tap('卸下');
  expect(lead().getIsBattleById(1)).toBe(false);
  await game.closePopUp();
  expect(lead().getIsBattleById(1)).toBe(true);
});

test('who goes on changing while a save is under way sees what the save has left of it', async () => {
  const game = await enterGame();
  await game.show(makeView('LeadSkillPanel', 1));
  game.player.world.misbehave({ frame: 'delay', command: lead().SAVE_SKILL, ms: 2000 });
  await game.tap('保存');
  await game.tap('卸下');
  // The lead wore one talisman, so no button to take one off remains until the delayed answer
  // loads the saved set again.
  await game.seesNo('卸下');
  await game.passTime(2000);
  await game.sees('卸下');
  expect(lead().getIsBattleById(1)).toBe(true);
});

test("a mode's own set counts in its fights only, and is not sent twice", async () => {
  const game = await enterGame();
  await game.show(makeView('LeadSkillPanel', TOWER));
  await game.tap('佩戴');
  await game.tap('保存');
  // By now the answer has made `skillBack` equal to `dressSkill` for this kind, so the second tap
  // just shows the tip.
  await game.tap('保存');
  expect(game.asked(SAVE_ATTACK)).toHaveLength(1);
  expect([skillsIn(FightCMD.TOWER), skillsIn(FightCMD.ADVENTURE)]).toEqual([SKILLS.slice(0, 2), SKILLS.slice(0, 1)]);
});

test('modes with a line-up of their own keep their own sets', async () => {
  const game = await enterGame();
  const kinds = [lineupKind.arenaDefence, LEAGUE_LINEUP, POST_LINEUP, SHURA_LINEUP, INFERNAL_LINEUP];
  for (const kind of kinds) {
    lead().handleTalisData('1:1:90011', kind);
    lead().temporaryBattle(2, 90021);
    lead().saveSkill(kind);
    await game.settle();
    // `skillBack` takes the new set from the server's answer, so this shows that the save was
    // accepted and not merely that the draft was edited.
    expect(lead().skillBack, `line-up ${kind}`).toBe('1:1:90011#2:2:90021');
  }
  expect(skillsIn(FightCMD.ADVENTURE)).toEqual(SKILLS.slice(0, 1));
});

test('a save that was refused is sent again', async () => {
  const game = await enterGame();
  game.refuseNext(SAVE_ATTACK);
  // The set is unchanged, but `type` still names another line-up, so the first call sends. The
  // refusal leaves `type` as it was, and the second call sends too.
  for (let i = 0; i < 2; i++) {
    lead().attackSaveSkill(TOWER);
    await game.settle();
  }
  expect(getInstance('FightDmblService').getRecord(TOWER)?.saveTalisman).toBe('1:1:90011');
});

test("a set that is handed in goes back to its mode, and leaves the lead's alone", async () => {
  const game = await enterGame();
  const save = vi.fn();
  await game.show(makeView('LeadSkillPanel', { set: '0', save, refusal: (id) => (id === 1 ? '别队在用' : undefined) }));
  await game.tap('佩戴');
  await game.sees('别队在用');
  // Talisman 1 was refused and still offers the same label, so the second match is talisman 2.
  await game.tap('佩戴', { nth: 1 });
  await game.tap('保存');
  expect([save.mock.calls, lead().dressSkill]).toEqual([[['1:2:90021']], '1:1:90011']);
});
