/*
 * Raises one totem by a level and then by a star, feeds the boost, and turns to the pack to
 * activate one totem and recycle another. The steps address the totem by a label that contains its
 * level, so the level from one step is part of the next. Pop-ups are closed from the top down
 * before the tabs are changed.
 */
import { tour } from '../browser/tour.ts';

/** Looks at the collection, activates a totem, raises one, and feeds the alchemy boost. */
export default tour({}, async (tourist) => {
  await tourist.tap('x_equipFgBtn');
  await tourist.picture('menu');
  await tourist.tap('图腾');
  await tourist.sees('烛龙图腾 12级');
  await tourist.picture('collection');
  await tourist.tap('攻伐');
  await tourist.picture('type');
  await tourist.tap('烛龙图腾 12级');
  await tourist.picture('tip');
  await tourist.tap('x_starLink');
  await tourist.picture('talents');
  await tourist.closePopUp();
  await tourist.tap('升级');
  await tourist.tap('x_upBtn');
  // The totem went from 12 to 13, and the dialogue now offers the next step, from 13 to 14.
  await tourist.sees('13 → 14');
  await tourist.picture('level');
  await tourist.closePopUp();

  // The label has changed with the level, so the old 12级 would no longer be found.
  await tourist.tap('烛龙图腾 13级');
  await tourist.tap('x_rightBtn');
  await tourist.tap('x_upBtn');
  await tourist.sees('升星成功');
  await tourist.picture('star');
  await tourist.closePopUp();
  // The star dialogue lies over the totem's tip, hence the second closing.
  await tourist.closePopUp();

  await tourist.tap('x_attBtn');
  await tourist.picture('overview');
  await tourist.closePopUp();
  await tourist.tap('x_boostBtn');
  await tourist.tap('x_quickBtn');
  await tourist.picture('boost');
  await tourist.tap('x_upBtn');
  await tourist.closePopUp();

  await tourist.tap('tabTotemPackControl');
  await tourist.picture('pack');
  await tourist.tap('x_propRT');
  await tourist.picture('fragments');
  await tourist.tap('x_rightBtn');
  await tourist.sees('激活成功');
  await tourist.picture('activated');
  await tourist.closePopUp();
  await tourist.tap('x_propRT', { nth: 1 });
  await tourist.tap('回收');
  await tourist.sees('恭喜获得');
  await tourist.picture('recycled');
  await tourist.closePopUp();
  await tourist.tap('tabTotemAtlasService');
  await tourist.picture('atlas');
});
