import { tour } from '../browser/tour.ts';

/** Claims what the heroes have brought, sends others, and looks at what quick accept does. */
export default tour({}, async (tourist) => {
  await tourist.tap('adventureBtn');
  await tourist.tap('x_bountyBtn');
  await tourist.sees('派遣');
  await tourist.picture('board');
  await tourist.tap('一键完成');
  await tourist.sees('恭喜获得');
  await tourist.tap('smallPanelBack');
  await tourist.tap('接取', { nth: 3 });
  await tourist.tap('一键上阵');
  await tourist.picture('heroes');
  await tourist.tap('执行');
  await tourist.sees('英雄已经出发');
  await tourist.picture('sent');
  await tourist.tap('x_set');
  await tourist.picture('quick accept');
  await tourist.tap('smallPanelBack');
  await tourist.tap('加速');
  await tourist.sees('是否花费');
});
