/*
 * Plays the line-up boards through a started game: each scenario enters as a stored player, opens
 * a board, touches figures or buttons, and then compares what the server holds, what requests went
 * out and what the battle services would field. Most expectations are strings in one notation, so
 * a stored record, a request and a battle side can be compared directly. The scenarios share the
 * starting line-up `MAIN` and derive their results from it, so a change to the stored player's
 * heroes or formation moves many of them at once. Requests are counted as well, because an
 * unchanged team must not be sent.
 */
import { expect, test, vi } from 'vitest';
import { children } from '../../../standin/areas/growth/children.ts';
import { addHero } from '../../../standin/areas/hero/roster.ts';
import { lineups, noLineup, mainLineup as storedMain } from '../../../standin/areas/lineup/lineups.ts';
import { allComes, comeIn, enterGame, type Game, playServer } from '../../../test/support/enterGame.ts';
import { findAll, isTooSoonAt } from '../../../test/support/finder.ts';
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents } from '../../core/texts.ts';
import type { Image } from '../../engine/Image.ts';
import type { DeployInfo } from '../../schema/types.ts';
import { stage } from '../../ui/stage.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { openHeroPage } from '../collection/codex/controls.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import { lineupKind } from '../lead/actor/saves.ts';
import { HeroIconBaseIteam } from './board/HeroIconBaseIteam.ts';
import { wideLook } from './board/looks.ts';
import { LineupEditor } from './draft/LineupEditor.ts';
import { lineupOf } from './mode.ts';
import { attackLineup, defenceLineup, mainLineup } from './modes/owned.ts';
import { lineupString } from './record.ts';

/**
 * The ids by which the game harness counts, refuses or loses a save. Main, defence and attack
 * line-ups go out under different ones, so a count also proves which kind was stored.
 */
const SAVE_MAIN = 30602;
const SAVE_DEFENCE = 30604;
const SAVE_ATTACK = 30607;
/**
 * The line-up with which the usual player starts, as "slot:heroId" pairs: hero 206 in slot 1, 101
 * in slot 3, and so on. Slots 2, 4, 6 and 8 are closed in his formation. Expected strings are cut
 * from this one, so the order of the pairs matters.
 */
const MAIN = '1:206#3:101#5:105#7:205#9:102';
const { TTTATTACK, JJCATTACK, ARENA, HEROFJJJC } = HeroDmblCMD;

const hero = (heroId: number) => getInstance('HeroService').getHeroDataById1(heroId)!;
/**
 * What a fight of this type would field, written like `MAIN`. It asks the battle's own service and
 * not the stored record, so it also covers the fallback to the main line-up.
 */
const side = (fightType: number) =>
  getInstance('FightDmblService')
    .getDeployInfo(fightType)
    .map(({ position, info }) => `${position}:${info.heroId}`)
    .join('#');

/** Puts a finger on the hero of a slot, moves it by each step, while something redraws the board, and lifts it. */
async function touch(game: Game, slot: number, ...steps: { x: number; y: number }[]): Promise<void> {
  // The slot's coordinate is where the figure's feet stand. The finger goes down 50 above them, to
  // hit the body.
  const feet = (await game.view('HeroDmblUi')).x_heroBox.localToGlobal(wideLook.getCoordinate(slot));
  // Steps are offsets from the point where the finger went down, not from the step before. So { x:
  // 0, y: 0 } as a later step means coming back to the start.
  const at = ({ x, y }: { x: number; y: number }) => [feet.x + x, feet.y - 50 + y] as const;
  await game.until(() => !isTooSoonAt({ x: feet.x, y: feet.y - 50 }));
  stage.fingerDown(...at({ x: 0, y: 0 }));
  for (const step of steps) {
    stage.fingerMove(...at(step));
    Message.send(MsgCMD.LEVEL_RISEN);
  }
  // Lifts where the last step ended. Without steps that is the starting point, which makes
  // `touch(game, slot)` a plain tap, and a tap takes the hero off.
  stage.fingerUp(...at(steps.at(-1) ?? { x: 0, y: 0 }));
  await game.settle();
}
/**
 * The step that carries a finger from one figure to the same height on another. The difference is
 * in the box's own units but is added to a global point, so it fits as long as the box isn't
 * scaled.
 */
function towards(from: number, to: number): { x: number; y: number } {
  const [a, b] = [wideLook.getCoordinate(from), wideLook.getCoordinate(to)];
  return { x: b.x - a.x, y: b.y - a.y };
}

// Each row starts on hero 206 in slot 1. The swap gives 105 his slot and puts him into 5. Slot 2
// isn't open in this formation, so `move` returns before it changes anything. The last row ends on
// slot 5 too: were the drag still alive after leaving the field, it would swap the heroes.
test.each([
  ['a trembling tap takes him off', [{ x: 6, y: -5 }], '3:101#5:105#7:205#9:102'],
  ['a drag onto another hero swaps them', [towards(1, 5)], '1:105#3:101#5:206#7:205#9:102'],
  ['a drag onto a closed slot changes nothing', [towards(1, 2)], MAIN],
  [
    'a drag that comes back is no tap',
    [
      { x: -60, y: 0 },
      { x: 0, y: 0 },
    ],
    MAIN,
  ],
  ['a drag that has left the field is over', [{ x: 0, y: 500 }, towards(1, 5)], MAIN],
])('on a figure, %s', async (_, steps, after) => {
  const game = await enterGame();
  await game.open('HeroDmblControl');
  await touch(game, 1, ...steps);
  await game.tap('x_btnSave');
  await game.sees('阵容保存成功');
  expect(lineupString(storedMain(game.player))).toBe(after);
  // The toast comes in all rows, even where the team is unchanged. The count tells the two cases
  // apart: no request for an unchanged team, one for a changed one.
  expect(game.asked(SAVE_MAIN)).toHaveLength(after === MAIN ? 0 : 1);
});

test('a saved line-up moves the heroes, and the player has the power that the board has shown', async () => {
  const game = await enterGame();
  await game.open('HeroDmblControl');
  await touch(game, 1);
  await game.tap('guide002');
  await game.tap('x_btnFormation');
  await game.tap('磐石阵');
  await game.tap('x_saveBtn');
  // The new formation has been confirmed, but it belongs to the draft. The hero's own position
  // follows the save of the line-up, not this step.
  expect(hero(101).getPosition()).toBe(3);
  await game.tap('x_btnSave');
  // One request in all, so confirming the formation sent none under this id. The pattern wants a
  // hero before and one after 101, but leaves open who they are. He is second from the front and
  // so gets the second open slot of formation 3.
  expect(game.asked(SAVE_MAIN)).toMatchObject([{ formationId: 3, formationMsg: expect.stringMatching(/#2:101#/) }]);
  expect(hero(101).getPosition()).toBe(2);
  // A new editor reads the records again, so its power is that of the stored team and not of the
  // draft on the board. It may have a fraction, which the player's power drops.
  const editor = new LineupEditor(mainLineup);
  expect(getInstance('PowerUtil').getPlayerPower()).toBe(Math.floor(editor.power));
});

test('bonds raise the heroes of the line-up, and only them', async () => {
  const game = await enterGame();
  await game.passTime(2000);
  // 101 stays in the line-up throughout, and 103 has no slot in it. When 105 leaves slot 5, the
  // first must lose his bonus and the second must not change.
  const [deployed, benched] = [hero(101).hpPercent, hero(103).hpPercent];
  await game.open('HeroDmblControl');
  await touch(game, 5);
  await game.tap('x_btnSave');
  // Three heroes of one race had brought 5 percent, and a tank beside a damage dealer 3.
  expect([deployed - hero(101).hpPercent, hero(103).hpPercent]).toEqual([8, benched]);
});

test('a refused save leaves everything as it was, starts no fight, and can be tried again', async () => {
  const afterSave = vi.fn();
  const game = await enterGame();
  // The mode is copied with its own step after saving, so the shared `mainLineup` stays as it is
  // for the other tests.
  await game.open('HeroDmblControl', { ...mainLineup, afterSave });
  await touch(game, 1);
  game.refuseNext(SAVE_MAIN, '稍后再试');
  await game.tap('x_btnSave');
  await game.sees('稍后再试');
  // Neither the client's copy of the line-up nor the step after saving may move on a refusal. The
  // draft is still on the board, which is why the next tap has something to send.
  expect([getInstance('HeroDmblService').battleBack, afterSave.mock.calls.length]).toEqual([MAIN, 0]);
  await game.tap('x_btnSave');
  // Counts both taps: none for the refused save, one for the accepted.
  expect(afterSave).toHaveBeenCalledOnce();
});

test('a board whose team the server never tells closes with a word, and opens once it is there', async () => {
  let isKnown = false;
  const game = await enterGame();
  // `told` reads `isKnown` anew at each call, so the later assignment reaches the next opening.
  // `ask` does nothing: no answer can end the first wait, and the board has to give up by itself.
  const open = () => game.open('HeroDmblControl', { ...mainLineup, told: () => ({ isKnown, ask() {} }) });
  await open();
  // Until the line-up is told, nobody knows whether it has a place for a supporter.
  expect(game.texts(await game.view('HeroDmblUi'))).not.toContain('助战');
  await game.sees('数据加载失败，请稍后再试');
  await game.seesNo('x_btnSave');
  isKnown = true;
  await open();
  // No expectation is needed here: the touch works on the board's view, so it can't be done unless
  // the board has opened and stayed.
  await touch(game, 1);
});

// The first two strings fill the title, and the function is what the player does before he
// returns. The second string also picks the expectation: "his draft" means `MAIN` without 101,
// anything else means the record as it stood just before the save.
test.each<[string, string, (game: Game) => unknown]>([
  ['comes back to it saves', 'his draft', () => {}],
  ['opens it anew from his heroes saves', 'his draft', (game) => game.tap('英雄').then(() => game.tap('布阵'))],
  [
    'sees a hero demonstrated saves',
    'his draft',
    async (game) => {
      openHeroPage(105);
      await game.tap('x_play');
      // The demonstration has to run to its end before its pop-up can be closed. `isAuto` lets it
      // go on without taps, and the long limit leaves room for a whole fight.
      const fight = getInstance('FightControl').getFightService(FightCMD.ATLAS);
      fight.isAuto = true;
      await game.until(() => !fight.isFighting, 'The fight never ends', 600_000);
      await game.closePopUp();
      await game.tap('panelReturn1');
    },
  ],
  [
    'opens it for a fight saves',
    'the team as it was',
    (game) => game.open('HeroDmblControl', { ...mainLineup, savesUnchanged: true, afterSave() {} }),
  ],
  [
    'has saved other heroes meanwhile keeps',
    'them',
    async (game) => {
      await game.open('HeroDefendLineupControl');
      await game.tap('一键上阵');
      await game.tap('保 存');
      await game.tap('panelReturn');
    },
  ],
])('who takes a hero off a board, goes to another window and %s %s', async (_, kept, goOn) => {
  const game = await enterGame();
  const stored = () => lineupString(storedMain(game.player));
  await game.open('HeroDmblControl');
  await touch(game, 3);
  await game.open('PackControl');
  await goOn(game);
  // Some of the ways end in another window and others on a board again. One step back is needed
  // just where no save button is on the screen.
  if (!findAll('x_btnSave').length) await game.tap('panelReturn1');
  // Read after the detour and not at the start, because the detour itself may have saved other
  // heroes, as the one-key deploy on the screen of defences does.
  const before = stored();
  await game.tap('x_btnSave');
  await game.sees('阵容保存成功');
  expect(stored()).toBe(kept === 'his draft' ? MAIN.replace('3:101#', '') : before);
});

test('a hero who comes while a board is open can be placed at once', async () => {
  const game = await enterGame();
  await game.open('HeroDmblControl');
  await touch(game, 3);
  addHero(game.player, 405);
  await game.settle();
  const { btnArr } = (await game.view('HeroDmblUi')).x_heroBaseList;
  // The list holds other things than hero cells, so the class check both sorts them out and gives
  // `data` its type.
  const cells = btnArr.filter((cell) => cell instanceof HeroIconBaseIteam);
  await game.tap(cells.find(({ data }) => data?.heroInfo.heroId === 405)!.x_heroIcon);
  await game.tap('x_btnSave');
  // 101 had left slot 3, the one open slot without a hero, so the newcomer lands there and the
  // string differs in a single id.
  expect(lineupString(storedMain(game.player))).toBe(MAIN.replace('101', '405'));
});

test('a board has its title and buttons after another one was left while it waited', async () => {
  const game = await enterGame();
  // This board waits for a line-up that is never told, and is left in that state. Whatever it was
  // holding back until then must not carry over to the next board.
  await game.open('HeroDmblControl', { ...mainLineup, told: () => ({ isKnown: false, ask() {} }) });
  await game.open('PackControl');
  await game.open('HeroDmblControl');
  await game.sees('布 阵');
  await game.tap('x_btnSave');
  await game.sees('阵容保存成功');
});

test('an attack line-up is stored before its fight starts, and leaves the main one alone', async () => {
  const sides: string[] = [];
  const game = await enterGame();
  // Notes what the battle would field at the moment when the fight would start. A save that was
  // stored too late would show up here as `MAIN`.
  await game.open('HeroDmblControl', attackLineup(TTTATTACK, { afterSave: () => sides.push(side(FightCMD.TOWER)) }));
  await touch(game, 3);
  await game.tap('挑战');
  // The second tap has nothing new to send, yet the step after saving runs again: two entries in
  // `sides`, one request.
  await game.tap('挑战');
  const without101 = MAIN.replace('3:101#', '');
  expect(sides).toEqual([without101, without101]);
  expect(game.asked(SAVE_ATTACK)).toHaveLength(1);
  // After a new login the line-ups come from the server again, so the next check doesn't rest on
  // what the client remembered. The arena and the adventure must still field 101.
  await game.logInAgain();
  expect([side(FightCMD.TOWER), side(FightCMD.ARENA), side(FightCMD.ADVENTURE)]).toEqual([without101, MAIN, MAIN]);
});

test('a first defence is stored although it equals the main line-up, and guards its heroes', async () => {
  let record: DeployInfo | undefined;
  // Mode and test share the variable: `record` returns undefined until `store` has run, and from
  // then on the saved one.
  const store = (saved: DeployInfo) => (record = saved);
  const game = await enterGame();
  await game.open(
    'HeroDmblControl',
    defenceLineup(ARENA, { guardKey: HEROFJJJC, talismanKind: 2, record: () => record, store }),
  );
  await game.tap('x_btnSave');
  await game.tap('x_btnSave');
  // The first tap sends a team equal to the main one, because no defence was stored yet. The
  // second finds the team equal to its record and sends nothing, so one request remains.
  expect(game.asked(SAVE_DEFENCE)).toEqual([{ formationId: 1, formationMsg: MAIN, defendType: ARENA }]);
  // The guarded heroes are kept under `guardKey`, not under the key of the defence that went to
  // the server.
  expect(getInstance('HeroService').defendDmbl.get(HEROFJJJC)).toBe(MAIN);
});

test('the battle reads an attack line-up, and the main one where that says nothing', async () => {
  await enterGame({
    prepare(player) {
      storedMain(player).formationId = 2;
      storedMain(player).dressAppliance = 7;
      // Hero 999 isn't among the player's, so his slot drops out and 103 remains, with the
      // supporter 104 in slot 10. The machine is 0 on purpose: that says "none" and must not fall
      // back to the main line-up's 7.
      lineups(player)[JJCATTACK] = {
        ...noLineup(),
        formationMsg: '5:103#3:999',
        heroSupportId: 104,
        saveTalisman: '',
        dressAppliance: 0,
      };
      // Its one hero is unknown, so the heroes come from the main line-up, while its own formation
      // 3 still counts. The fallback works field by field.
      lineups(player)[TTTATTACK] = { ...noLineup(), formationId: 3, formationMsg: '1:999', heroSupportId: 0 };
    },
  });
  const fights = getInstance('FightDmblService');
  const types = [FightCMD.ARENA, FightCMD.TOWER, FightCMD.DAYCOPY, 0];
  // In the order of `types`: a line-up of its own, one without a known hero, a fight without an
  // attack line-up, and a type that is no fight. The last yields an empty side, formation 1 and no
  // machine, not the main line-up.
  expect(types.map(side)).toEqual(['5:103#10:104', MAIN, MAIN, '']);
  expect(types.map((type) => fights.getFormationId(type))).toEqual([1, 3, 2, 1]);
  expect(types.map((type) => fights.getDressAppliance(type))).toEqual([0, 7, 7, 0]);
  // The supporter answers -1, since he has no place on the grid, and a hero who isn't in the
  // line-up answers 0.
  expect([103, 104].map((id) => fights.getPositon(FightCMD.ARENA, id))).toEqual([5, -1]);
  expect(fights.getPositon(FightCMD.DAYCOPY, 103)).toBe(0);
});

test('a hero of an attack line-up cannot be converted, and the lowest key is named', async () => {
  playServer();
  const game = await enterGame({
    prepare(player) {
      lineups(player)[JJCATTACK] = { ...noLineup(), formationMsg: '1:104' };
      lineups(player)[TTTATTACK] = { ...noLineup(), formationMsg: '1:101', heroSupportId: 104 };
    },
  });
  const fights = getInstance('FightDmblService');
  // 101 stands on a grid, 104 on one grid and as supporter in the other line-up, 106 in none. So a
  // supporter's place binds a hero as well.
  expect([101, 104, 106].map((id) => fights.getHeroTransform(hero(id)))).toEqual([false, false, true]);
  // An artifact alone is enough to refuse the same hero who was free a line before.
  vi.spyOn(hero(106), 'getArtifact').mockReturnValue(1);
  expect(fights.getHeroTransform(hero(106))).toBe(false);
  // With `true` the refusal is also told to the player. 104 is in both attack line-ups, so the
  // message has to choose one of them.
  fights.getHeroTransform(hero(104), true);
  await game.sees('该英雄在通天塔的进攻阵容中');
});

test('a line-up calls its mode by the name under which that opens', async () => {
  await enterGame();
  const opening = Table.getAll('systemOpenConfig').map(({ name }) => name);
  const names = new Set([...TxtContents.HERODMBLBTNNAME, ...TxtContents.ZHUANHUALAB7].filter(Boolean));
  // These open with the city, the secret realm and the guild.
  for (const place of ['历练', '秘境据点', '公会首领']) names.delete(place);
  // Compares lists instead of a yes or no, so a failure prints the names that match no opening.
  expect([...names].filter((name) => !opening.includes(name))).toEqual([]);
});

/** Two machines that the veteran has. */
const [LAUNCHED, NOT_LAUNCHED] = [1, 2];

test('a machine goes into the main line-up, and out again when it is chosen once more', async () => {
  const game = await enterGame();
  const slot = getInstance('ApplianceBattleService');
  // The same call twice: the first puts the machine in, the second takes it out, as it is already
  // worn. Both services are asked each time, because each gives its own answer about the machine.
  for (const worn of [LAUNCHED, 0]) {
    slot.appBattle(LAUNCHED, slot.typeConversion(HeroDmblCMD.MAOXIAN));
    await game.settle();
    expect([slot.getDressAppliance(), getInstance('HeroDmblService').getDressAppliance()]).toEqual([worn, worn]);
  }
  slot.changeDressAppliance({ dressAppliance: NOT_LAUNCHED });
  // A machine that hasn't been launched doesn't count as worn, even when a change names it.
  expect(slot.getDressAppliance()).toBe(0);
});

test('a reply about the machine of another line-up leaves the slot of the open one', async () => {
  const game = await enterGame();
  await game.open('HeroDmblControl');
  const slot = getInstance('ApplianceBattleService');
  slot.appBattle(LAUNCHED, slot.typeConversion(ARENA));
  await game.settle();
  // The arena's record takes the machine, while the slot of the open main line-up stays empty.
  // Checking both shows that the reply did arrive and wasn't just dropped.
  expect([getInstance('ArenaService').deployModel?.dressAppliance, slot.getDressAppliance()]).toEqual([LAUNCHED, 0]);
});

test('a reply about the talismans of another line-up leaves those of the open one', async () => {
  playServer();
  const game = await enterGame();
  await game.open('HeroDmblControl', lineupOf(ARENA));
  const lead = getInstance('LeadActorService');
  lead.handleTalisData('', lineupKind.arenaDefence);
  getInstance('ArenaService').setDefenseMsg({ ...noLineup(), saveTalisman: '' });
  lead.saveSkillCall({}, { saveTalisman: lead.getCostSync() });
  await game.settle();
  // The first value guards the second: if the reply carried the same string as the open line-up,
  // an unchanged `dressSkill` would prove nothing.
  expect([lead.getCostSync() === '', lead.dressSkill]).toEqual([false, '']);
});

test('the filter folds into races, and lists the chosen one', async () => {
  const game = await enterGame();
  await game.open('HeroDmblControl');
  const { x_heroBaseList } = await game.view('HeroDmblUi');
  await game.tap('x_selectBtn1');
  await game.passTime(200);
  await game.tap('x_selectBtn2');
  await game.passTime(600);
  await game.tap('x_classes3');
  // The search is kept to the list, so that a name elsewhere on the board can't decide the
  // outcome.
  await game.sees('望舒', { within: x_heroBaseList });
  await game.seesNo('后羿', { within: x_heroBaseList });
});

test('a board that is opened while a save is lost can save once that has ended', async () => {
  const game = await enterGame();
  game.loseNext(SAVE_MAIN);
  // The first round takes off 206 and its save gets lost. The second opens the board again, takes
  // off 101 and taps save while the first request is still pending.
  for (const slot of [1, 3]) {
    await game.open('HeroDmblControl');
    await touch(game, slot);
    await game.tap('x_btnSave');
  }
  await game.passTime(12_000);
  await game.tap('x_btnSave');
  // 206 is still there: the lost request stored nothing, and the second board began with him in
  // his slot. Just the second board's change arrives.
  expect(lineupString(storedMain(game.player))).toBe(MAIN.replace('3:101#', ''));
});

test('the screen of the defences saves its tab, stays open, and gives the bottom bar back', async () => {
  const game = await enterGame();
  await game.open('HeroDefendLineupControl');
  await game.tap('一键上阵');
  await game.tap('x_btnSave');
  await game.sees('保存成功');
  expect(game.asked(SAVE_MAIN)).toHaveLength(1);
  // The return button can be tapped because saving has left the screen open, unlike a board that
  // goes on to a fight.
  await game.tap('panelReturn');
  expect(getInstance('ViewControl').navat?.getBottomVis?.()).toBe(true);
});

test('a line-up that comes when the player has gone to another tab stays away', async () => {
  const game = await enterGame();
  await comeIn(game, 600);
  // Chooses the tab that opens first. The player leaves it for another before its line-up has
  // come, so that one arrives late.
  getInstance('HeroDefendLineupControl').setSelectId(HeroDmblCMD.PAIWEILS);
  await game.open('HeroDefendLineupControl');
  await game.tap('秘境据点');
  await allComes(game);
  const { x_heroBox } = await game.view('HeroDefendLineupView');
  // Five figures, one for each pair in `MAIN`. A late line-up drawn over the tab would change the
  // number.
  expect(x_heroBox.numChildren).toBe(MAIN.split('#').length);
});

test('a board that opens right after the login also counts what the children bring, once that is told', async () => {
  const game = await enterGame({
    prepare(player) {
      // High values make the children's share large enough to show in the power. Without it both
      // readings could agree by chance.
      for (const child of children(player).owned) Object.assign(child, { childrenLv: 60, childrenStar: 5 });
    },
  });
  await comeIn(game, 200);
  const powerShown = async () => {
    await game.open('HeroDmblControl');
    await allComes(game);
    // The power is drawn as one picture for each digit, so the skins are compared in place of a
    // text.
    const digits = (await game.view('HeroDmblUi')).x_power.children.map((it) => (it as Image).skin);
    getInstance('PanelControl').removeAll();
    return digits;
  };
  // The first reading opens the board while data is still on its way, the second when all is
  // there. They agree only if the first board has counted again once the children were told.
  // Closing all panels in between makes the second a new board.
  expect(await powerShown()).toEqual(await powerShown());
});

test('the beginner has one hero deployed, and one key brings the others', async () => {
  const game = await enterGame({ as: 'beginner' });
  expect(side(FightCMD.ADVENTURE)).toBe('1:101');
  await game.open('HeroDmblControl');
  await game.tap('一键上阵');
  await game.tap('x_btnSave');
  // 101 keeps his slot, and the one-key deploy puts the two others into 3 and 5, further open
  // slots of the formation.
  expect(side(FightCMD.ADVENTURE)).toBe('1:101#3:202#5:203');
});

test.each([
  [37, false],
  [9, true],
])('while feature %d is closed, the talismans of a line-up show: %s', async (closed, shows) => {
  playServer();
  const game = await enterGame();
  // Opens all features but one, whatever the player's level, so the row's feature alone decides.
  // Closing 37 hides the talismans, and 9 is the counter-example that must not.
  const isOpen = vi.spyOn(getInstance('OpenService'), 'isCanOpen').mockImplementation((id) => id !== closed);
  await game.open('HeroDmblControl');
  expect((await game.view('HeroDmblUi')).x_battleTalisBox.visible).toBe(shows);
  isOpen.mockRestore();
});
