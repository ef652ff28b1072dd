/*
 * Walks through the side dialogues of the battlefield first, closing each before the next is
 * opened, and fights afterwards. The fight goes from the line-up past the boss warning into
 * automatic play. The move to the next chapter comes last, since it changes the page that the
 * other steps use.
 */
import { tour } from '../browser/tour.ts';

/** The shura battlefield: a level is fought for its stars, then chests, quick fights, chapters and the ranking. */
export default tour({}, async (tourist) => {
  await tourist.tap('secretBtn');
  await tourist.tap('x_btn6');
  await tourist.picture('chapter');
  await tourist.tap('x_boxAward2');
  await tourist.picture('chests');
  await tourist.gain('领取');
  await tourist.closePopUp();
  await tourist.tap('x_KFight');
  await tourist.picture('quick-fight');
  await tourist.gain('x_okBtn');
  await tourist.closePopUp();
  await tourist.tap('x_rank');
  await tourist.picture('ranking');
  await tourist.tap('全服奖励');
  await tourist.picture('server-wide');
  // The server-wide awards were opened from the ranking, so two pop-ups have to be closed.
  await tourist.closePopUp();
  await tourist.closePopUp();
  await tourist.tap('x_zhangjie');
  await tourist.picture('chapters');
  await tourist.closePopUp();

  await tourist.tap('x_fight');
  await tourist.picture('line-up');
  await tourist.tap('x_btnSave');
  await tourist.sees('首领来袭');
  await tourist.closePopUp();
  await tourist.tap('AutoFight');
  // Either outcome ends the wait, so the fight need not be won here.
  await tourist.hurriesUntil(/战斗胜利|战斗失败/);
  await tourist.tap('确定');
  await tourist.seesMarked('secretBtn');
  await tourist.picture('after-fight');
  await tourist.tap('下一章节');
  await tourist.sees('第3章');
  await tourist.picture('next-chapter');
});
