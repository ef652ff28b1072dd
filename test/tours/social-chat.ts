/*
 * Goes through the chat channels in one open window: world, cross-server, system and private. A
 * running notice is put into the player's state before the tour begins, so it is there from the
 * start. The friend has to be chosen before the private message can be typed.
 */
import { runningNotices } from '../../standin/areas/social/notices.ts';
import { tour } from '../browser/tour.ts';

/**
 * Three parts joined by #, each a six-digit hexadecimal colour, a colon and its words. The middle
 * part has another colour, so 公会战 stands out from the rest.
 */
const notice = 'fff0cb:今晚八点#98ff6a:公会战#fff0cb:开战，请各位仙友提前布阵';

/** Speaks, sends an emoji, shares a hero and looks at it, and talks with a friend. */
export default tour({ prepare: (player) => void runningNotices(player).texts.push(notice) }, async (tourist) => {
  await tourist.tap('chatBtn');
  await tourist.type('x_input', '各位仙友好，12:30 一起打首领');
  await tourist.tap('发送');
  await tourist.tap('x_otherBtn');
  await tourist.picture('world');
  await tourist.tap('分享');
  await tourist.tap('x_icon', { nth: 1 });
  await tourist.picture('share');
  await tourist.waits(3000);
  await tourist.tap('x_shareBtn');
  await tourist.tap('x_emoBtn');
  await tourist.picture('emojis');
  await tourist.tap('x_shareBox');
  await tourist.picture('card');
  await tourist.tap('x_backBtn');
  await tourist.tap('跨服');
  await tourist.picture('cross-server');
  await tourist.tap('x_nameGroup', { nth: 1 });
  await tourist.picture('duty');
  await tourist.tap('添加好友');
  await tourist.tap('系统');
  await tourist.picture('system');
  await tourist.tap('私聊');
  await tourist.tap('x_addGroup');
  await tourist.tap('x_btn');
  await tourist.type('x_input', '在吗');
  await tourist.waits(1500);
  await tourist.tap('发送');
  // These words differ from the message sent, so seeing them shows that an answer has come.
  await tourist.sees(/有何指教/);
  await tourist.picture('private');
  await tourist.tap('x_otherBtn');
  await tourist.tap('设置');
  await tourist.picture('settings');
  await tourist.tap('保存');
});
