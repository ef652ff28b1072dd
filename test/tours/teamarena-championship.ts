import { HOUR, MINUTE } from '../../standin/area.ts';
import { tour } from '../browser/tour.ts';
import { START } from '../support/start.ts';

/** The championship while the last four fight: a bet and its awards, the player's fights, the knockout, a replay. */
export default tour({ time: START + 11 * HOUR + 46 * MINUTE }, async (tourist) => {
  await tourist.tap('x_zhengbaBtn');
  await tourist.sees('跨服争霸');
  await tourist.tap('tabZhengBaStakeControl');
  await tourist.sees('支持');
  await tourist.picture('bets');
  await tourist.tap('支持');
  // Bets are open for two minutes. On a very slow machine, they may be over by now.
  if (await tourist.isShown('每注：')) {
    await tourist.picture('bet');
    await tourist.tap('x_betBtn1');
    await tourist.sees(/^(已支持|当前不在竞猜阶段)$/);
    await tourist.picture('hasBet');
  }
  await tourist.tap('x_awardBtn');
  await tourist.picture('awards');
  await tourist.closePopUp();
  await tourist.tap('x_recordBtn');
  await tourist.picture('pastBets');
  await tourist.closePopUp();

  await tourist.tap('tabZhengBaControl');
  await tourist.sees('止步八强赛');
  await tourist.picture('standing');
  await tourist.tap('x_zhengbaRank');
  await tourist.gain('x_like');
  await tourist.picture('ranking');
  await tourist.tap('资格榜');
  await tourist.picture('entrants');
  await tourist.closePopUp();

  await tourist.tap('x_challengeBtn');
  await tourist.sees('战斗记录');
  await tourist.picture('ownFight');
  await tourist.tap('x_recordBtn');
  await tourist.picture('ownFights');
  await tourist.closePopUp();

  await tourist.tap('tabZhengBaMatchControl');
  await tourist.picture('group');
  await tourist.tap('四强');
  await tourist.picture('lastFour');
  await tourist.tap('C组');
  await tourist.tap('x_srVodieBtn9');
  await tourist.sees(/回合/);
  await tourist.picture('replay');
});
