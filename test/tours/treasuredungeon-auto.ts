/*
 * Prepares a run that stands on layer 5 with damaged heroes, then switches on three kinds of
 * automatic play and waits until the layer is cleared. The quick run upwards is started after
 * that, so the automatic play is pictured first.
 */
import { palace, round } from '../../standin/areas/treasuredungeon/dungeon.ts';
import { tour } from '../browser/tour.ts';

/** The treasure dungeon plays by itself, with a fallen and a wounded hero, until the player runs to the top. */
export default tour(
  {
    prepare(player) {
      palace(player).best = 10;
      const harm = { 302: -1, 105: 9000 };
      // Hero 302 gets -1 and counts as fallen, 105 gets 9000 and is wounded, and 102 has no entry.
      Object.assign(round(player), { start: 5, layer: 5, party: [102, 302, 105], harm, isSwept: true });
    },
  },
  async (tourist) => {
    await tourist.tap('secretBtn');
    await tourist.drag({ x: 360, y: 1000 }, { x: 360, y: 300 });
    await tourist.waits(1500);
    await tourist.tap('x_btn9');
    await tourist.sees('仙宫寻宝:5层');
    await tourist.tap('x_yao');
    await tourist.picture('wounded');
    await tourist.tap('x_okBtn');
    await tourist.closePopUp();
    // The taps are awaited one after another, so the three switches are set in this order.
    for (const words of ['自动领取转盘宝箱', '自动拾取物品', '自动挑战守卫']) await tourist.tap(words);
    await tourist.waits(2500);
    await tourist.picture('automatic');
    await tourist.sees('前往下一层');
    await tourist.waits(3000);
    await tourist.picture('cleared');
    await tourist.tap('快速挑战');
    await tourist.sees('第5层奖励');
    await tourist.picture('run');
    await tourist.closePopUp();
    await tourist.waits(500);
    await tourist.picture('top');
  },
);
