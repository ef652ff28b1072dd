/*
 * Goes from the whole map into a state, from there to its cities, and back out to the shop and the
 * soul. A city of one's own and another's are both opened, because they offer different things:
 * the first a garrison, the second an attack. The closing and going back must match the depth
 * reached, since the next button lies on the level beneath.
 */
import { tour } from '../browser/tour.ts';

/** The city war: all states, one with its cities, a city's panel with its tabs, a won attack, the pop-ups and the soul. */
export default tour({ has: '1:1:2000' }, async (tourist) => {
  await tourist.tap('x_ltImg');
  await tourist.picture('hub');
  await tourist.tap('contest5');
  await tourist.sees('天下霸业');
  await tourist.picture('world');
  await tourist.tap('x_income');
  await tourist.picture('income');
  await tourist.tap('领取');
  await tourist.sees('恭喜获得');
  // Two layers are open, the award and the income window beneath it.
  for (let open = 2; open > 0; open--) await tourist.closePopUp();
  for (const [button, name] of [
    ['x_awardBtn', 'awards'],
    ['x_feats', 'ranking'],
    ['x_report', 'reports'],
    ['x_fight', 'forces'],
    ['x_addBtn', 'orders'],
  ] as const) {
    await tourist.tap(button);
    await tourist.picture(name);
    // Only the forces have a second tab to picture. It's in the same pop-up, so the one close
    // below still suffices.
    if (name === 'forces') {
      await tourist.tap('驻守');
      await tourist.picture('teams');
    }
    await tourist.closePopUp();
  }

  await tourist.tap('x_touchImg8');
  await tourist.sees('免战');
  await tourist.picture('state');
  await tourist.tap('x_touchImg');
  await tourist.sees('攻占奖励');
  await tourist.picture('own-city');
  await tourist.tap('驻守');
  await tourist.picture('garrison');
  await tourist.tap('神兽');
  await tourist.picture('beasts');
  await tourist.tap('x_icon');
  await tourist.picture('beast');
  // Closes the beast and then the city's panel, so that the state's map is free for the next city.
  for (let open = 2; open > 0; open--) await tourist.closePopUp();
  // Counted from 0, this is the second city of the state. The first one, opened above, has a
  // garrison and isn't attacked.
  await tourist.tap('x_touchImg', { nth: 1 });
  await tourist.sees('攻占奖励');
  await tourist.picture('city');
  await tourist.tap('x_sAward');
  await tourist.picture('random-awards');
  await tourist.closePopUp();
  await tourist.tap(/^进\s*攻$/);
  await tourist.tap('x_btnSave');
  await tourist.tap('AutoFight');
  await tourist.hurriesUntil('hitInfoBtn');
  await tourist.picture('result');
  await tourist.closePopUp();
  // The title of the city war shows again once the result is closed, so the later picture is of
  // the map.
  await tourist.sees('天下霸业');
  await tourist.picture('after');

  await tourist.tap('x_shopBtn');
  await tourist.picture('shop');
  await tourist.back();
  // The first step back leaves the shop, the second the city war, and the soul's tab is tapped
  // after both.
  await tourist.back();
  await tourist.tap('tabDefenseSoulService');
  await tourist.tap('x_skillIcon2');
  await tourist.picture('soul');
  await tourist.tap('x_lookBtn');
  await tourist.picture('levels');
});
