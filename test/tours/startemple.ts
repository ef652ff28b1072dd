/*
 * Sweeps and fights one floor, then returns to the temple for chests, records and first clears.
 * The sweep comes before the fight and so rests on progress the player already has. Each dialogue
 * is closed before the next, as they open from the same page.
 */
import { tour } from '../browser/tour.ts';

/** The star temple: a floor is fought and swept, then its records, first clears and the day's chests. */
export default tour({}, async (tourist) => {
  await tourist.tap('secretBtn');
  await tourist.drag({ x: 360, y: 1000 }, { x: 360, y: 300 });
  await tourist.waits(1500);
  await tourist.tap('x_btn11');
  await tourist.sees('紫微神殿');
  await tourist.picture('temple');
  await tourist.tap('x_temple1');
  await tourist.sees('首领特点');
  await tourist.picture('floors');
  await tourist.gain('扫荡');
  await tourist.tap('挑战');
  await tourist.tap('x_btnSave');
  await tourist.sees('首领来袭');
  await tourist.closePopUp();
  await tourist.picture('fight');
  await tourist.tap('AutoFight');
  await tourist.hurriesUntil('历时');
  await tourist.picture('graded');
  await tourist.closePopUp();
  // The floor's traits show again once the graded result is closed, so the day's chests can be
  // opened from here.
  await tourist.sees('首领特点');
  await tourist.tap('x_dayBox');
  await tourist.tap('dayChest');
  await tourist.sees('历时');
  // Closes the chest's details and leaves the list of chests open for the picture.
  await tourist.closePopUp();
  await tourist.picture('chests');
  await tourist.closePopUp();
  await tourist.tap('x_records');
  await tourist.picture('records');
  await tourist.closePopUp();
  await tourist.tap('x_first');
  await tourist.gain('领取');
  await tourist.picture('firstClears');
  await tourist.tap('榜单');
  await tourist.picture('firstPlayers');
});
