/*
 * Checks the city events from two sides. The first group calls the rules for slots, answers and
 * words directly, with a fixed function in place of chance, so the expected places can be worked
 * out by hand. The second enters a game against a simulated server, taps through battles,
 * questions, exchanges and stores, and compares what the player sees with the requests sent and
 * the items held. Command 30141 carries answers and battle reports, 30143 the ended stores, 30144
 * the request for events.
 */
import { describe, expect, test, vi } from 'vitest';
import { HOUR } from '../../../../standin/area.ts';
import { incidents } from '../../../../standin/areas/city/incidents.ts';
import { enterGame, type Game } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { reportCleared } from '../../adventure/feeds.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { MainCityEventNewView } from './MainCityEventNewView.ts';
import { type CityEvent, eventType, getQuestions, getQuestionText } from './records.ts';
import { drawEntries, fill } from './slots.ts';

const INGOTS = '1:1';

async function fightOut(game: Game): Promise<void> {
  const fight = getInstance('FightControl').getFightService(FightCMD.MAIN_EVENT);
  fight.isAuto = true;
  await game.tap('落难猎户');
  await game.tap('x_btn3');
  await game.until(() => !fight.isFighting, 'The fight never ends', 600_000);
}

describe('the rules', () => {
  const events = (...ids: number[]) => ids.map((id) => ({ id }) as CityEvent);
  const first = () => 0;

  test('every answer is offered, however the dice fall', () => {
    // With 0 the first remaining answer is drawn each time, so the order stays. With 0.99 it is
    // the last: floor(0.99 * 4) = 3, then 2, 1 and 0, which reverses the list.
    expect(getQuestions('a#b#c#d', first).map(({ id }) => id)).toEqual([1, 2, 3, 4]);
    expect(getQuestions('a#b#c#d', () => 0.99).map(({ name }) => name)).toEqual(['d', 'c', 'b', 'a']);
  });

  test.each([
    ['yes#no', true, 'yes'],
    ['yes#no', false, 'no'],
    ['yes', false, ''],
    ['', true, undefined],
  ])('of "%s", after success %s, the words are %s', (txt, isSuccess, words) => {
    // For `yes` without success, the missing second part falls back to an empty string, so the
    // good words aren't shown for a failure.
    expect(getQuestionText(txt, isSuccess)).toBe(words);
  });

  test('an event stays in its place, and the next one turns up in another than the last', () => {
    const entries = drawEntries(2, first);
    fill(entries, events(7, 8), 8, first);
    // Event 7 had slot 0 and 8 has slot 1. With 7 gone, slots 2 and 3 are free, and a draw of 0
    // moves its entry to 2 before 9 fills it.
    fill(entries, events(9, 8), 8, first);
    expect(entries.map(({ position, event }) => [position, event?.id])).toEqual([
      [2, 9],
      [1, 8],
    ]);
    fill(entries, events(8), 8, first);
    expect(entries.map(({ event }) => event?.id)).toEqual([undefined, 8]);
  });

  test('no more events show than can still be done today', () => {
    const entries = drawEntries(4, first);
    fill(entries, events(1, 2, 3), 1, first);
    expect(entries.map(({ event }) => event?.id)).toEqual([1, undefined, undefined, undefined]);
  });

  test('the last event that can be done today stays where it stands', () => {
    const entries = drawEntries(4, first);
    fill(entries, events(1, 2, 3, 4), 4, first);
    // The entries of 1 and 2 come first but hold nothing afterwards, so they don't use up the
    // single remaining event, and it is left for 3. All four slots are taken, so no entry can
    // move.
    fill(entries, events(3), 1, first);
    expect(entries.map(({ event }) => event?.id)).toEqual([undefined, undefined, 3, undefined]);
  });
});

describe('in the city', () => {
  test('a won battle pays once, and its giver thanks and leaves', async () => {
    const game = await enterGame({ has: `${INGOTS}:0` });
    await fightOut(game);
    await game.sees('多谢仙友出手');
    await game.closePopUp();
    await game.sees('恭喜获得');
    await game.seesNo('落难猎户');
    expect([game.holds(INGOTS), getInstance('ViewControl').viewType]).toEqual([30, CITY]);
  });

  test('a battle whose report is refused is lost, and stays away', async () => {
    const game = await enterGame();
    game.refuseNext(30141);
    await fightOut(game);
    await game.sees('战斗失败');
    await game.tap('确定');
    await game.sees('赶考书生');
    await game.seesNo('落难猎户');
  });

  test.each([
    ['天涯若比邻', '正是这句', 20],
    ['万里共婵娟', '似乎不是这句', 0],
  ])('the answer "%s" is taken once', async (answer, words, ingots) => {
    const game = await enterGame({ has: `${INGOTS}:0` });
    await game.tap('赶考书生');
    await game.tap(answer);
    await game.sees(words);
    // By now an outcome exists, so this tap on another answer sends nothing and brings the tip
    // instead.
    await game.tap('何处不相逢');
    await game.sees('这道题已经答过了');
    await game.seesNo('赶考书生');
    expect([game.asked(30141).length, game.holds(INGOTS)]).toEqual([1, ingots]);
  });

  test('a battle that ends while another event is being done pays all the same', async () => {
    const game = await enterGame({ has: `${INGOTS}:0` });
    const service = getInstance('MainCityEventService');
    const question = service.getRanDomData().find(({ event }) => event?.type === eventType.question)!.event!;
    // Bound before the spy replaces the method, so calling it inside the mock reaches the real one
    // and not the mock again.
    const report = service.reportFight.bind(service);
    vi.spyOn(service, 'reportFight').mockImplementation((...fight) => {
      service.answer(question, 1);
      report(...fight);
    });
    await fightOut(game);
    await game.sees('多谢仙友出手');
    // Two requests, and 30 for the battle plus 20 for the question.
    expect([game.asked(30141).length, game.holds(INGOTS)]).toEqual([2, 50]);
  });

  test('who leaves before the reply is shown his award all the same', async () => {
    const game = await enterGame({ has: `${INGOTS}:0` });
    await game.tap('赶考书生');
    // The reply is held back for 2000 ms, so the window is closed before the outcome is known.
    game.player.world.misbehave({ frame: 'delay', command: 30141, ms: 2000 });
    await game.tap('天涯若比邻');
    await game.closePopUp();
    await game.seesNo('恭喜获得');
    await game.passTime(2000);
    await game.sees('恭喜获得');
    expect(game.holds(INGOTS)).toBe(20);
  });

  test('an exchange leads to its material while that is short', async () => {
    // One short of the 20000 with which the next test can collect, so the button leads to another
    // window and no exchange is requested.
    const game = await enterGame({ has: '2:1:19999' });
    await game.tap('化缘僧');
    await game.tap('前往');
    await game.view('AdPanelUi');
    expect(game.asked(30141)).toEqual([]);
  });

  test('an exchange of which the server never heard waits for the player after his new login', async () => {
    const game = await enterGame({ has: '2:1:20000' });
    game.loseNext(30141);
    await game.tap('化缘僧');
    await game.tap('领取');
    await game.logInAgain();
    await game.sees('化缘僧');
  });

  test('a store sells each thing once, also for money, and leaves when all is sold', async () => {
    const game = await enterGame({ has: `${INGOTS}:60#1698:5:0` });
    await game.tap('神秘货郎');
    const store = await game.view('MainCityEvent');
    // The pattern allows a single 6 with no other digits around it, so it can't hit the price of
    // 60. The 60 held at the start are just enough for the second item.
    for (const price of ['免费', '60', /^\D*6\D*$/]) {
      await game.tap(price, { within: store });
      await game.sees('恭喜获得');
      await game.closePopUp();
    }
    expect(game.texts(store).filter((text) => text.endsWith('0/1'))).toHaveLength(3);
    await game.closePopUp();
    await game.seesNo('神秘货郎');
  });

  test.each([
    [1000, 1],
    [999, 0],
  ])('%d ms before its end a store opens %d pop-ups', async (left, popUps) => {
    await enterGame();
    const icon = new MainCityEventNewView();
    // A store can still be opened with exactly 1000 ms left, and no longer at 999.
    const event = { id: 99, type: eventType.store, award: '', data: [], endTime: TimeUtil.now() + left };
    icon.refresh({ position: 0, event });
    icon.touchTapHandler();
    expect(getInstance('ViewControl').smallPanel.numChildren).toBe(popUps);
    icon.destroy();
  });

  test('the end of a store closes it and is reported once; after the last event, new ones turn up', async () => {
    const game = await enterGame();
    for (const name of ['落难猎户', '化缘僧']) {
      await game.tap(name);
      await game.tap('放弃');
    }
    await game.tap('神秘货郎');
    await game.passTime(2 * HOUR);
    await game.passTime(3000);
    await game.seesNo('神秘货郎');
    // The two events given up and the ended store make 3; the answer below is the fourth, after
    // which new events come.
    expect([game.asked(30143).length, incidents(game.player).count]).toEqual([1, 3]);

    await game.tap('赶考书生');
    await game.tap('何处不相逢');
    await game.closePopUp();
    await game.sees('采药仙');
  });

  const enterWithTwoStores = () =>
    enterGame({
      has: '1698:5:0',
      prepare: (player) => {
        const today = incidents(player);
        const store = today.userIncidentList.find(({ type }) => type === eventType.store)!;
        // Both copies keep the same goods and end time and differ only in id, so a mix-up between
        // the stores would show.
        today.userIncidentList = [1, 2].map((id) => ({ ...store, id }));
      },
    });

  test('two stores that close in the same second both count', async () => {
    const game = await enterWithTwoStores();
    await game.passTime(2 * HOUR);
    await game.passTime(3000);
    expect([game.asked(30143).length, incidents(game.player).count]).toEqual([2, 2]);
  });

  test('what was paid for in one store is still on sale in the other', async () => {
    const game = await enterWithTwoStores();
    const soldOut = async (nth: number) => {
      await game.tap('神秘货郎', { nth });
      return game.texts(await game.view('MainCityEvent')).filter((text) => text.endsWith('0/1')).length;
    };
    await soldOut(0);
    await game.tap(/^\D*6\D*$/, { within: await game.view('MainCityEvent') });
    for (const _ of ['恭喜获得', 'the store']) await game.closePopUp();
    // Array elements are evaluated in order: the first store shows one sold item, its window is
    // closed, and then the second is opened and shows none.
    expect([await soldOut(0), await game.closePopUp(), await soldOut(1)]).toEqual([1, undefined, 0]);
  });

  test.each(['落难猎户', '赶考书生', '化缘僧'])(
    '%s is not talked to any more when he has gone with the day',
    async (name) => {
      const game = await enterGame();
      await game.tap(name);
      await game.view('MainCityEvent');
      await game.passTime(TimeUtil.getTimeToZeroPoint() + 3000);
      expect(getInstance('ViewControl').smallPanel.numChildren).toBe(0);
    },
  );

  test.each([1, 3])('after %d refusals the events come, in the end with the next checkpoint', async (refusals) => {
    const prepare = ({ world }: Game['player']) => {
      // Each pass queues one refusal. A single one is overcome by a repeated request, while after
      // three the events stay away until a checkpoint is reported.
      for (let left = refusals; left; left--) world.misbehave({ command: 30144, mishap: 'refusal' });
    };
    const game = await enterGame({ prepare });
    await game.passTime(5000);
    if (refusals === 3) {
      await game.seesNo('落难猎户');
      reportCleared(1);
    }
    await game.sees('落难猎户');
  });

  test('nothing is asked while the feature is locked', async () => {
    const game = await enterGame({ as: 'beginner', level: 23 });
    expect(game.asked(30144)).toEqual([]);
  });
});
