/*
 * Walks a newcomer through the guild screens, one awaited step after another, so a tap is sent
 * when the step before it has finished. Later steps rest on the guild state left by earlier ones:
 * founding ends the life without a guild, and leaving brings back the list from which 听雪楼 is
 * joined.
 */
import { tour } from '../browser/tour.ts';

/** A beginner looks for a guild, founds his own, leaves it, and joins another. */
export default tour({ as: 'beginner', level: 20, has: '1:1:2000' }, async (tourist) => {
  await tourist.tap('factionBtn');
  await tourist.sees('申请');
  await tourist.picture('list');
  await tourist.tap('四海同心盟');
  await tourist.tap('申请加入');
  await tourist.sees('申请已发送');
  await tourist.type('x_input', '雪');
  await tourist.tap('搜索');
  // The name 四海同心盟 lacks 雪 while 听雪楼 has it, so this absence shows that the search has filtered
  // the list.
  await tourist.seesNo('四海同心盟');
  await tourist.tap('听雪楼');
  await tourist.picture('details');
  await tourist.closePopUp();
  await tourist.tap('创建公会');
  await tourist.tap('x_colour4');
  await tourist.type('x_mark', '云');
  await tourist.type('x_name', '云外天');
  await tourist.picture('founding');
  await tourist.tap('x_btn');
  await tourist.sees('珍宝阁');
  await tourist.tap('x_guildhall');
  await tourist.sees('云外天');
  await tourist.tap('管理');
  await tourist.picture('own');
  await tourist.tap('x_btn5');
  await tourist.tap('确定');
  // 创建公会 was offered before the founding too, so its return shows that the leaving went through
  // before another guild is applied to.
  await tourist.sees('创建公会');
  await tourist.tap('听雪楼');
  await tourist.tap('申请加入');
  await tourist.sees('珍宝阁');
  await tourist.tap('x_guildhall');
  await tourist.tap('管理');
  await tourist.picture('member');
});
