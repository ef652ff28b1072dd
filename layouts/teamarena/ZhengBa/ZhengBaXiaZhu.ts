import { hbox, popup, text } from '../../kit/index.ts';
import { candidates, stake } from '../../shared/championship.ts';

/** Bets on one of two players. */
export default popup({ title: '竞猜', w: 640 }, [
  candidates({ bets: true, names: { leftBet: 'x_betBtn1', rightBet: 'x_betBtn2' } }),
  hbox('', [text('每注：', 'caption'), stake('x_stakeIcon', 'x_stakeNum')], { centerX: 0, gap: 4 }),
  text('猜中后按赔率获得奖励，奖励通过邮件发放', { style: 'minor', align: 'center' }),
]);
