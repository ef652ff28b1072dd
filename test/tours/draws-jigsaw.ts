import { tour } from '../browser/tour.ts';

/** Lights pieces of the jigsaw, then turns cards up to the next round and claims a gift for them. */
export default tour({}, async (tourist) => {
  const take = async (button: string, nth = 0) => {
    await tourist.tap(button, { nth });
    await tourist.sees('恭喜获得');
    await tourist.closePopUp();
  };
  const look = (tab: string, picture: string) => tourist.tap(tab).then(() => tourist.picture(picture));

  await tourist.tap('entrance8');
  await look('tab441', 'jigsaw');
  await take('x_ground', 1);
  await take('x_selImg');
  await look('x_grandBtn', 'grand-prizes');
  await tourist.tap('x_icon', { nth: 3 });
  await tourist.tap('确定');
  await look('x_taskBtn', 'tasks');
  await take('领取');
  await tourist.closePopUp();
  await tourist.picture('jigsaw-later');

  await look('tab442', 'card-flop');
  await take('一键翻牌');
  await tourist.picture('cards-turned');
  await look('x_ruleBtn', 'rare-prizes');
  await tourist.closePopUp();
  await look('x_giftBtn', 'gifts');
  await take('领取');
  await tourist.closePopUp();
  await tourist.tap('前往下一轮');
  await look('x_grandBtn', 'next-grand-prize');
});
