/*
 * Draws heroes in one continuous session: one, ten, a draw for points, then ten more and a points
 * draw in the race pool. The steps share one screen, so each must leave behind what the next one
 * taps. The draws whose heroes are presented end in the local helper, which closes the result; the
 * last one ends in a prize pop-up instead.
 */
import { tour } from '../browser/tour.ts';

/** Recruits one hero and ten, reads the odds, spends points and fragments, and draws among a race. */
export default tour({}, async (tourist) => {
  /** Taps through the heroes who are presented, if any, until the result can be closed. */
  const watch = async (picture: string) => {
    for (let seen = 0; ; seen++) {
      // Waits for either the prompt or the confirm button, as the number of presented heroes is
      // not known beforehand. The optional space matches both 确定 and 确 定.
      await tourist.hurriesUntil(/点击屏幕继续|确\s*定/);
      if (!(await tourist.isShown('点击屏幕继续'))) break;
      // With three presented heroes seen runs 0, 1, 2, and one picture such as one-hero is taken.
      if (!seen) await tourist.picture(`${picture}-hero`);
      await tourist.tapAt(360, 640);
    }
    await tourist.waits(500);
    await tourist.picture(picture);
    await tourist.tap('x_okBtn');
  };

  await tourist.goTo('recruit');
  await tourist.sees('可获得稀有至神话英雄');
  await tourist.picture('senior');
  await tourist.tap('x_ruleBtn');
  await tourist.sees('概率公示');
  await tourist.picture('odds');
  await tourist.closePopUp();

  await tourist.tap('招募一次');
  await watch('one');
  await tourist.tap('招募十次');
  await tourist.sees('x_face');
  await tourist.picture('turning');
  await watch('ten');

  await tourist.gain('x_fragmentBox');
  await tourist.tap('x_topBox');
  await tourist.picture('points');
  await tourist.tap('招募');
  await watch('for-points');

  await tourist.drag({ x: 420, y: -280 }, { x: 280, y: -280 });
  await tourist.sees('请选择种族');
  await tourist.picture('races');
  await tourist.tap('x_race2');
  await tourist.seesNo('请选择种族');
  await tourist.tap('x_skipBox');
  await tourist.picture('race');
  await tourist.tap('招募十次');
  await watch('race-result');
  await tourist.tap('种族积分');
  await tourist.picture('race-points');
  await tourist.tap('招募');
  await tourist.tap('点击屏幕继续');
  await tourist.sees('恭喜获得');
  await tourist.picture('race-prize');
  await tourist.closePopUp();
  await tourist.closePopUp();
  await tourist.tap('x_right');
  await tourist.sees('可获得稀有至神话英雄');
  await tourist.picture('friendship');
});
