/*
 * Plays the idle map in one unbroken run, where each step starts from the screen the last one
 * left. The challenge button is tapped twice, first for the quiz and at the end for the chest, and
 * both times the tour first requires that no text from 00:00 to 00:09 is on screen. The claims in
 * between close their own pop-ups, because the next button lies on the map below them.
 */
import { adventure } from '../../standin/areas/adventure/progress.ts';
import { tour } from '../browser/tour.ts';

const QUIZ_BEFORE_CHEST = 44;

/** The idle map: a quiz, its income, a quick idle, a clearance award, and a chest. */
export default tour(
  {
    // The checkpoint is set before the steps run, so the tour meets the quiz at once and needn't
    // play up to it.
    prepare(player) {
      adventure(player).checkpoint = QUIZ_BEFORE_CHEST;
    },
  },
  async (tourist) => {
    await tourist.tap('adventureBtn');
    await tourist.sees('望仙台5-4');
    await tourist.picture('map');

    await tourist.seesNo(/^00:0\d$/);
    await tourist.tap('x_challengeBtn');
    await tourist.sees('路遇奇人');
    await tourist.picture('stranger');
    await tourist.closePopUp();
    await tourist.sees('答题奖励');
    await tourist.picture('quiz');
    await tourist.tap('速度');
    await tourist.sees('恭喜获得');
    // The award and the quiz are separate pop-ups, so seeing the first doesn't show that the
    // second has gone.
    await tourist.seesNo('答题奖励');
    await tourist.picture('won');
    await tourist.closePopUp();
    await tourist.picture('gate');
    await tourist.sees('开启宝箱');

    await tourist.tap('x_awardBtn');
    await tourist.sees('累计时间');
    await tourist.picture('income');
    await tourist.tap('x_receive');
    await tourist.sees('获得奖励');
    await tourist.picture('claimed');
    await tourist.closePopUp();
    await tourist.tap('x_speek');
    await tourist.sees('02:00:00');
    await tourist.closePopUp();
    await tourist.tap('x_tan0');
    await tourist.picture('empty');
    await tourist.closePopUp();
    await tourist.picture('lane');

    await tourist.tap('x_cleImg1');
    await tourist.sees('通关第35关');
    await tourist.picture('clearance');
    await tourist.tap('领取');
    await tourist.closePopUp();
    await tourist.back();

    await tourist.seesNo(/^00:0\d$/);
    await tourist.tap('x_challengeBtn');
    await tourist.closePopUp();
    await tourist.sees('仙人赠宝');
    await tourist.picture('chests');
    await tourist.tap('x_btn2');
    await tourist.sees('恭喜获得');
  },
);
