import { tour } from '../browser/tour.ts';

/** Lights pieces of the jigsaw, then turns cards up to the next round and claims a gift for them. */
export default tour({}, async (tourist) => {
  const look = (tab: string, picture: string) => tourist.tap(tab).then(() => tourist.picture(picture));

  await tourist.tap('entrance8');
  await look('tab441', 'jigsaw');
  await tourist.gain('x_ground', { nth: 1 });
  await tourist.gain('x_selImg');
  await look('x_grandBtn', 'grand-prizes');
  await tourist.tap('x_icon', { nth: 3 });
  await tourist.tap('确定');
  await look('x_taskBtn', 'tasks');
  await tourist.gain('领取');
  await tourist.closePopUp();
  await tourist.picture('jigsaw-later');

  await look('tab442', 'card-flop');
  await tourist.gain('一键翻牌');
  await tourist.picture('cards-turned');
  await look('x_ruleBtn', 'rare-prizes');
  await tourist.closePopUp();
  await look('x_giftBtn', 'gifts');
  await tourist.gain('领取');
  await tourist.closePopUp();
  await tourist.tap('前往下一轮');
  await look('x_grandBtn', 'next-grand-prize');
});
