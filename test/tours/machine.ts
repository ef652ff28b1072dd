/*
 * Goes through the machine screens tab by tab: the machines with their parts, garrison and
 * line-up, then the core, the compounding of materials, and the bag with its recycling. Parts and
 * machines are tapped by position, so those steps depend on the layout, and texts seen afterwards
 * confirm where the tourist has landed. Within a tab, materials or heroes are chosen before the
 * button that uses them.
 */
import { tour } from '../browser/tour.ts';

/** Launches a machine, sends heroes into it and takes it into the line-up. */
export default tour({}, async (tourist) => {
  await tourist.goTo('machines');
  await tourist.picture('launched');
  await tourist.tapAt(137, 341);
  await tourist.picture('part');
  await tourist.tap('x_changeBtn');
  await tourist.picture('part-choice');
  await tourist.closePopUp();
  // Closing the choice of parts leaves the part's own window closed as well, so the same spot is
  // tapped again to upgrade it.
  await tourist.tapAt(137, 341);
  await tourist.tap('x_upBtn');
  await tourist.picture('part-upgrade');
  await tourist.closePopUp();
  // The machines come into their row one after the other.
  await tourist.waits(1000);
  await tourist.tapAt(199, 231);
  // Confirms that the tap by position met the intended machine before it is launched.
  await tourist.sees('诸葛连弩');
  await tourist.picture('ready');
  await tourist.tap('x_firingBtn');
  await tourist.picture('slots');
  await tourist.tap('启动');
  await tourist.sees('驻守英雄');
  await tourist.tap('x_add');
  await tourist.tap('x_heroIcon', { nth: 7 });
  await tourist.picture('garrison');
  await tourist.tap('确定');
  await tourist.tap('x_qxShangZhen');
  await tourist.tap('上阵');
  // 下阵 in place of 上阵 shows that the machine has joined the line-up.
  await tourist.sees('下阵');
  await tourist.picture('line-up');
  await tourist.closePopUp();

  await tourist.tap('tabApplianceNucleusService');
  await tourist.tap('x_upBtn');
  // The spaces belong to the expected text.
  await tourist.sees('核 心 3 级');
  await tourist.picture('core');
  await tourist.tap('未解锁背景');
  await tourist.picture('core-skill');
  await tourist.closePopUp();

  await tourist.tap('tabApplianceNuHCService');
  await tourist.tap('x_material');
  await tourist.tap('一键添加');
  await tourist.picture('materials');
  await tourist.tap('确定');
  await tourist.picture('compound');
  await tourist.gain('x_compoundBtn');

  await tourist.tap('tabAppliancePackControl');
  await tourist.picture('bag');
  await tourist.tap('回收');
  await tourist.tap('一键添加');
  await tourist.picture('recycling');
  await tourist.tap('x_okBtn');
  await tourist.sees('回收升级');
  await tourist.picture('level-up');
});
