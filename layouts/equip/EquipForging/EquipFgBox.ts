import { button, label, picture, popup } from '../../kit/index.ts';

/** The box that pity points earn. */
export default popup({ title: '领取保底', foot: [button('x_btn', 'blue', '领取')] }, [
  picture('EquipForging/pityChest.png', { kind: 'chest', quality: 5, w: 120, centerX: 0 }),
  label('x_lab', '消耗100%保底值，必得一件当前阶级的橙色或红色装备', { size: 22, align: 'center', lines: 2 }),
  label('x_vipLab', 'VIP1可领取', { style: 'bad', align: 'center' }),
]);
