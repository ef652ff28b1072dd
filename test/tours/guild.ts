/*
 * Leads through the guild in stages: hall, affairs, ranking, shops, and finally the chat, which is
 * reached from the main city. The hall's four management windows share one loop, with extra steps
 * for members and applicants picked by the picture's name. Stages that open a screen of their own
 * end with a step back, so that the next stage finds the grounds again.
 */
import { tour } from '../browser/tour.ts';

/** A leader's day: builds, looks after members and applicants, runs affairs, and speaks with his guild. */
export default tour({ has: '1:1:20000' }, async (tourist) => {
  await tourist.tap('factionBtn');
  await tourist.sees('珍宝阁');
  await tourist.picture('grounds');

  await tourist.tap('x_guildhall');
  await tourist.tap('建设');
  await tourist.gain('x_btn');
  await tourist.picture('build');
  await tourist.closePopUp();
  // Each pair holds the button to tap and the name of its picture. With as const the names stay
  // literal types, so a misspelt name in the comparisons below fails the type check.
  for (const [button, name] of [
    ['x_btn1', 'members'],
    ['x_btn2', 'applicants'],
    ['x_btn4', 'recruits'],
    ['x_btn3', 'settings'],
  ] as const) {
    // News of the guild from the server closes the fan of buttons.
    if (!(await tourist.isShown(button))) await tourist.tap('管理');
    // Taken on the first round alone, once the buttons are out and before the members' window
    // opens.
    if (name === 'members') await tourist.picture('hall');
    await tourist.tap(button);
    await tourist.picture(name);
    if (name === 'members') {
      await tourist.tap('任命', { nth: 4 });
      await tourist.picture('posts');
      // The fan of posts takes no tap while it opens.
      await tourist.waits(1000);
      await tourist.tap('精英');
    }
    if (name === 'applicants') await tourist.tap('同意');
    await tourist.closePopUp();
  }
  await tourist.back();

  await tourist.tap('x_affair');
  await tourist.picture('affairs');
  await tourist.gain('一键领取');
  await tourist.tap('开始');
  await tourist.tap('x_lvBtn');
  await tourist.picture('affairLevel');
  await tourist.closePopUp();
  await tourist.tap('刷新');
  await tourist.tap('确定');
  await tourist.picture('flush');
  // The second 确定 answers what the picture flush shows; the first one confirmed 刷新.
  await tourist.tap('确定');
  await tourist.picture('dealt');
  await tourist.back();

  await tourist.tap('x_guildrank');
  await tourist.sees('职位');
  await tourist.picture('ranking');
  await tourist.closePopUp();
  await tourist.tap('x_shop');
  await tourist.picture('shop');
  await tourist.tap('公会商店');
  await tourist.picture('battleShop');

  await tourist.tap('mainCityBtn');
  await tourist.tap('chatBtn');
  // The pattern needs white space between the two characters and nothing around them, so a label
  // such as 公会商店 does not match.
  await tourist.tap(/^公\s+会$/);
  await tourist.type('x_input', '大家好');
  await tourist.tap('发送');
  await tourist.waits(12_000);
  await tourist.picture('channel');
});
