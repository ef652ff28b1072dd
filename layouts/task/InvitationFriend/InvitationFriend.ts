/*
 * Builds a popup with four tabs for four pages that lie over one another in a single group. Only
 * the second page is visible at first, so a change of tab has to hide one box and show another.
 * The small builders before the pages keep their posters, award tiers, friend lists and foot rows
 * alike. The tip button stands outside the pages, so hiding a page does not hide it.
 */
import {
  bar,
  box,
  button,
  column,
  flatList,
  group,
  iconButton,
  image,
  inset,
  label,
  type Part,
  picture,
  placed,
  popup,
  row,
  space,
  tabs,
} from '../../kit/index.ts';
import { tier } from '../../shared/tier.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

const heading = (as: string, words: string): Part => label(as, words, { style: 'heading', align: 'center' });
const remark = (as: string, words: string): Part => label(as, words, { style: 'minor', align: 'center' });
const invite = (as: string, caption: string): Part => button(as, 'yellow', '前往邀请', { caption });
const poster = (name: string, word: string): Part =>
  picture(`InvitationFriend/${name}Poster.jpg`, { w: 664, h: 182, word });
/**
 * The row takes 54 of the group's 62 pixels. A page without a countdown passes just the space and
 * its button.
 */
const foot = (...parts: Part[]): Part => group([row(parts, { left: 24, right: 24, h: 54 })], { w: 0, h: 62 });
/**
 * The number goes into the name and also decides visibility: 2 gives a visible x_box2, while 1, 3
 * and 4 give hidden boxes.
 */
const page = (number: number, parts: readonly Part[]): Part =>
  box(`x_box${number}`, [column(parts)], { left: 0, right: 0, top: 0, bottom: 0, hidden: number !== 2 });

/**
 * Four cells of 140 with three gaps of 2 take 566, so four tiers fit into the width of 568.
 */
const tiers = (as: string): Part =>
  flatList(as, { cell: 'InvitationFriend/InvitationFriendAwardList', rows: 1, gap: 2, w: 568, h: 166, x: 34 });
const friends = (as: string): Part =>
  inset(
    flatList(as, { cell: 'InvitationFriend/InvitationFriendList', columns: 3, gap: 12, empty: '还没有邀请到好友' }),
  );

/**
 * x_firstDone lies over x_btn1 and starts hidden, so showing it calls for hiding the button.
 */
const first = page(1, [
  poster('first', '首邀送英雄'),
  heading('x_yqwzcLab', '邀请未注册本游戏的好友进入游戏并升级至10级可领取奖励'),
  inset(
    group([
      image('x_heroIcon', 'image/HeroHead/herocircle_102.png', { x: 90, y: 10, w: 140, touch: true }),
      label('x_heroName', '洛水仙', { style: 'name', align: 'center', x: 60, y: 162, w: 200 }),
      button('x_btn1', 'blue', '30元直接完成', { x: 60, y: 206, w: 200 }),
      image('x_firstDone', 'PublicImage/img_receiveed.png', { x: 110, y: 204, hidden: true }),
      group(
        tier({ w: 140, size: 110, gap: 18, words: '邀请1次', names: { awards: 'x_list1', frame: 'x_fristAwardImg' } }),
        { x: 394, y: 20, w: 140, h: 170 },
      ),
      button('x_yqBtn', 'yellow', '邀请', { x: 385, y: 206 }),
    ]),
    { h: 340 },
  ),
]);

/**
 * x_dayAwardBox starts empty and is 152 high, as is the InvitationFriendDay cell. In that cell the
 * award takes 84 pixels and the gap after it 32. The bar begins 146 - 48 = 98 below the box's top,
 * which is inside that gap.
 */
const daily = page(2, [
  poster('daily', '呼朋唤友'),
  heading('x_mryqLab1', '每日邀请好友来玩，领取丰厚奖励！'),
  remark('x_mryqLab2', '奖励每天重置，多多邀请，奖励多多'),
  inset(
    group([
      label('x_todayLab', '今日已邀请 10 次', { style: 'strong', align: 'center', y: 6 }),
      bar('x_prog2', 504, { color: 'gold', x: 36, y: 146 }),
      box('x_dayAwardBox', [], { x: 40, y: 48, w: 560, h: 152 }),
    ]),
  ),
  foot(timeLeft('x_timeLab1', { caption: 'x_timeLab', words: '重置:' }), space, invite('x_addImg2', 'x_qwyqLab')),
]);

/**
 * The inset's 260 less two pads of 14 leaves 232, and the tiers end at 64 + 166 = 230.
 */
const monthly = page(3, [
  inset(
    group([
      label('x_yLab1', '邀请好友升级至10级可领取奖励', { style: 'heading', x: 10, y: 4 }),
      label('x_yLab2', '本月第1轮(1/3)', { style: 'good', align: 'right', right: 10, y: 6, w: 200 }),
      bar('x_proImg3', 568, { color: 'gold', x: 30, y: 42 }),
      placed({ top: 64 }, tiers('x_list3')),
    ]),
    { pad: 14, h: 260 },
  ),
  friends('x_friendList'),
  remark('x_yueLab3', '每轮奖励领取完，对应达标好友将会被移除，重置后全部移除！'),
  foot(timeLeft('x_monthTimeLab', { caption: 'x_yueLab2', words: '重置:' }), space, invite('x_addImg3', 'x_yueLab1')),
]);

const levels = page(4, [
  inset(
    group([
      heading('X_tallyLab2', '更多邀请好友，好友升级能领取更多奖励！'),
      placed({ top: 40 }, tiers('x_awardList')),
    ]),
    { pad: 14, h: 236 },
  ),
  heading('x_tallyLab', '已邀请的好友'),
  friends('x_lvUpList'),
  foot(space, invite('x_addImg4', 'x_tallyLab1')),
]);

/**
 * The order has to follow the page numbers: the first word belongs to x_box1, the fourth to
 * x_box4.
 */
const words = ['首次邀请', '每日邀请', '每月邀请', '好友升级'];

export default popup(
  { title: '邀请好友', w: 704, h: 720, tabs: tabs('x_tabImg', words, { label: 'x_tabLab', dot: 'x_redImg' }) },
  [
    group([
      first,
      daily,
      monthly,
      levels,
      iconButton('x_tipBtn', 'PublicImage/img_tip_btn.png', { right: 14, top: -48, w: 42 }),
    ]),
  ],
);
