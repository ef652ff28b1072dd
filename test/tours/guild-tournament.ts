/*
 * Goes through the tournament's screens in a fixed order, from the best guilds over bets, matches,
 * zones and wheel to the line-up, which it saves last. The order matters because windows open on
 * top of one another, and a tap meant for the screen below needs them closed first. Pictures are
 * taken while a window is still open, so they stand before the matching close or back.
 */
import { tour } from '../browser/tour.ts';

/** The sect tournament during its first bets: the best guilds, the bet, both brackets, the guild's teams, and the wheel. */
export default tour({ has: '243:5:20' }, async (tourist) => {
  await tourist.tap('x_guildZBS');
  await tourist.picture('best');
  await tourist.tap('x_challengeBtn');
  await tourist.gain('x_leftBet');
  await tourist.picture('bet');
  await tourist.tap('竞猜记录');
  await tourist.picture('bets');
  await tourist.closePopUp();
  await tourist.tap('查看详情');
  await tourist.picture('match');
  await tourist.closePopUp();
  await tourist.tap('六十四强');
  await tourist.tap('二 组');
  await tourist.picture('groups');
  await tourist.back();
  await tourist.back();

  await tourist.tap('x_selectBtn');
  await tourist.picture('zones');
  await tourist.tap('第2赛区');
  await tourist.tap('x_rankAward');
  await tourist.picture('awards');
  await tourist.tap('详细');
  await tourist.picture('posts');
  // Two closings, because the posts were opened by 详细 from within the awards; x_rank is tapped
  // after both.
  await tourist.closePopUp();
  await tourist.closePopUp();
  await tourist.tap('x_rank');
  await tourist.picture('guilds');
  await tourist.closePopUp();
  await tourist.tap('x_xunBao');
  await tourist.picture('wheel');
  await tourist.tap('x_btn2');
  await tourist.sees('恭喜获得');
  await tourist.picture('won');
  // The first closing ends the message 恭喜获得, the second the wheel from which it came.
  await tourist.closePopUp();
  await tourist.closePopUp();
  await tourist.tap('x_buZhen');
  await tourist.picture('teams');
  await tourist.tap('我的阵容');
  await tourist.tap('x_btnBattle');
  await tourist.picture('lineup');
  await tourist.tap('x_btnSave');
});
