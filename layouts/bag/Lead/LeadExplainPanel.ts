/*
 * Shows a long text of rules in a scrolling pane, below a title that has a name of its own and can
 * thus be set.
 */
import { inset, label, popup, scroll } from '../../kit/index.ts';

const rules =
  '一、每日可挑战三次，次数于零点恢复。\n\n二、首次通关必得元宝，此后奖励按最高层数结算。\n\n三、赛季结束后，排名奖励通过邮件发放，请在七日内领取。';

export default popup({ title: { as: 'x_title', text: '玩法说明' }, w: 640 }, [
  inset(scroll('x_sc', [label('x_lab', rules, { x: 0, y: 0, w: 528, lines: 9 })], { h: 480 })),
]);
