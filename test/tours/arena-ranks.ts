/*
 * Walks through the leaderboards from the overview down into one board and its awards, then back
 * up and across the numbered tabs. The order matters, since the tabs and the guild board can be
 * reached only after the pop-ups of the first board are closed.
 */
import { tour } from '../browser/tour.ts';

/** Opens a leaderboard, claims a server-wide award, and goes through the other tabs. */
export default tour({}, async (tourist) => {
  await tourist.goTo('ranks');
  await tourist.sees('青萝');
  await tourist.picture('boards');
  await tourist.tap('x_bg');
  await tourist.sees('云游仙友');
  await tourist.picture('board');
  await tourist.tap('x_awardBtn');
  await tourist.sees('领取');
  await tourist.picture('awards');
  await tourist.tap('查看');
  await tourist.sees(/^时间/);
  await tourist.picture('firsts');
  await tourist.closePopUp();
  await tourist.tap('领取');
  await tourist.sees('恭喜获得');
  // The gain, the awards and the board are still open here. The pause after each closing keeps the
  // next one from coming too early.
  for (let open = 3; open > 0; open--) {
    await tourist.closePopUp();
    await tourist.waits(600);
  }
  await tourist.tap('x_bg', { nth: 2 });
  await tourist.sees(/^会长/);
  await tourist.picture('guilds');
  await tourist.closePopUp();
  await tourist.tap('x_btn2');
  await tourist.picture('heroes');
  await tourist.tap('英雄单榜');
  await tourist.picture('catalogue');
  await tourist.tap('x_btn3');
  await tourist.picture('growth');
  await tourist.tap('x_btn4');
  await tourist.sees(/^服务器/);
  await tourist.picture('across');
});
