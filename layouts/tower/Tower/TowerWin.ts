import { awardStrip, button, inset, label, popup } from '../../kit/index.ts';

export default popup({ title: '不战而胜', paper: 'x_paper', foot: [button('x_btn', 'yellow', '确定')] }, [
  label('x_lab', '守卫望风而逃，已通关第120层', { style: 'heading', align: 'center' }),
  inset(awardStrip('x_list', { pack: 'middle' })),
  label('x_closing', '5秒后自动关闭', { style: 'minor', align: 'center' }),
]);
