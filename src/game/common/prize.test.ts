/*
 * Leaves the page of a draw before its prize has shown, and checks that the prize still appears
 * over the bag, and only once. Each entry of `draws` knows how to reach its page, how to start the
 * draw and which command goes out. Each is played twice: with the reply held back, and with the
 * draw already under way.
 */
import { describe, expect, test } from 'vitest';
import * as running from '../../../standin/areas/activity/ids.ts';
import { wishes } from '../../../standin/areas/draws/wish.ts';
import { openActivity } from '../../../test/support/activities.ts';
import { enterGame, type Game } from '../../../test/support/enterGame.ts';
import { getInstance, getInstance2, makeView } from '../../core/registry.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { wishBatch } from '../draws/wish/WishHeroService.ts';
import { OrderType } from './orders.ts';

interface Draw {
  command: number;
  open(game: Game): Promise<void>;
  draw(): void;
}
const WON = '恭喜获得';

const draws: Record<string, Draw> = {
  hunt: {
    command: 33032,
    open: (game) => openActivity(game, ActivityCMD.XUNBAO),
    draw: () => getInstance('XunBaoService').xunBao('once'),
  },
  'lucky wheel': {
    command: 33119,
    open: (game) => openActivity(game, running.LUCKY_WHEEL),
    draw: () => getInstance('LuckyGuyService').receiveAward(),
  },
  'seven treasures': {
    command: 31948,
    async open(game) {
      // The payment brings a prize of its own. It is closed before the draw, or its words would be
      // taken for those of the drawn prize.
      getInstance('Pay').recharge(4, OrderType.ingots, 68);
      await game.sees(WON);
      await game.closePopUp();
      await openActivity(game, running.SEVEN_TREASURES);
    },
    draw: () => getInstance('QiRiBzService').drawAward(),
  },
  wish: {
    command: 31943,
    open: (game) => openActivity(game, running.WISH_HERO),
    draw: () => getInstance('WishHeroService').recruit(wishBatch.one),
  },
  'dice board': {
    command: 33581,
    open: (game) => openActivity(game, running.DICE_BOARD),
    draw: () => getInstance2('BigRiskService').chouqv(1),
  },
  'totem recruit': {
    command: 31024,
    open: (game) => game.open('TotemRecruitService'),
    draw: () => getInstance2('TotemRecruitService').recruit(2, 1),
  },
  'tournament wheel': {
    command: 33802,
    open: (game) => game.show(makeView('GuildYanWuZP')),
    draw: () => getInstance2('GuildYanWuZPService').recruit(1),
  },
};

/** The compasses, lamps and tokens that draws take. No vouchers, because payments would take those first. */
const MEANS = '4251:5:2#60:5:2#243:5:2#1698:5:0';

describe.each(Object.entries(draws))('%s', (_, { command, open, draw }) => {
  test.each([
    ['before the reply', 1500],
    ['while it is played', 0],
  ])('whoever leaves %s sees what he has won, once', async (_when, late) => {
    const game = await enterGame({
      has: MEANS,
      prepare: (player) => void Object.assign(wishes(player), { optionalId: 1 }),
    });
    await open(game);
    if (late) game.player.world.misbehave({ frame: 'delay', command, ms: late });
    draw();
    await game.settle();
    // Either the reply is still on its way or the page is still playing the draw, so nothing may
    // be given away yet.
    await game.seesNo(WON);
    await game.open('PackControl');
    // Longer than the 1500 ms by which the reply may be late.
    await game.passTime(2000);
    await game.sees(WON);
    getInstance('ViewControl').removeSmallPanel();
    // Leaves time for a second showing, which would mean that both the closing and the end of the
    // draw had revealed the prize.
    await game.passTime(12_000);
    await game.seesNo(WON);
    // The cast only satisfies the parameter's type; the row's own command is looked up.
    expect(game.asked(command as 33032)).toHaveLength(1);
  });
});
