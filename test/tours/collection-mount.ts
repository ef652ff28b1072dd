/*
 * Takes one mount through level, star, blood and form, then unlocks a second and dresses it in a
 * skin. Each track has its own tab, and the pop-ups opened on it are closed before the next tab is
 * tapped.
 */
import { tour } from '../browser/tour.ts';

/** Raises a mount on all four tracks, rides another, composes a third and wears a skin. */
export default tour({}, async (tourist) => {
  // Waits for the city first: if it opened late, it would lie over the park.
  await tourist.sees('x_tttImg');
  // Seeing the button isn't enough, so the pause gives the city time to settle before the park
  // opens.
  await tourist.waits(1500);
  await tourist.goTo('mounts');
  await tourist.sees('瑶光仙鹿');
  await tourist.picture('park');
  await tourist.tap('btnUp');
  await tourist.tap('btnUp');
  // Checked after both taps, so level 25 of 60 shows that neither was lost.
  await tourist.sees('等级: 25/60');
  await tourist.picture('level');
  await tourist.tap('x_tab3');
  await tourist.tap('btnUpStar');
  await tourist.picture('star');

  await tourist.tap('x_tab2');
  await tourist.picture('bloods');
  await tourist.tap('天雷');
  await tourist.picture('blood');
  await tourist.tap('x_btn');
  await tourist.sees('血脉已圆满');
  await tourist.closePopUp();
  await tourist.tap('btnTalent');
  await tourist.picture('talents');
  await tourist.closePopUp();
  await tourist.tap('btnProp');
  await tourist.picture('blood-totals');
  await tourist.closePopUp();

  await tourist.tap('x_tab4');
  await tourist.tap('x_icon', { nth: 2 });
  await tourist.picture('form');
  await tourist.tap('btnPreview');
  await tourist.picture('preview');
  await tourist.closePopUp();
  await tourist.tap('btnHXLv');
  await tourist.tap('btnHX');
  await tourist.sees('镇岳白虎');
  await tourist.tap('btnRide');

  await tourist.tap('x_icon', { nth: 1 });
  await tourist.picture('locked');
  await tourist.tap('解锁');
  // The ride button takes the place of the unlock button, which proves that the mount is now
  // owned.
  await tourist.sees('btnRide');

  await tourist.tap('x_skinBtn');
  await tourist.picture('skins');
  await tourist.tap('x_totalBtn');
  await tourist.picture('skin-totals');
  await tourist.closePopUp();
  await tourist.tap('激活');
  await tourist.tap('幻化');
  await tourist.tap('x_showBtn');
  await tourist.picture('riding');
});
