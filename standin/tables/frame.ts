/*
 * Supplies tips: one on the characters a name may have, and a run of hints for the loading screen.
 * `settings.ts` has rows for the same table, so keep the ids of both apart.
 */
import type { Rows } from '../server/archive.ts';

export const rows: Rows = {
  tipsConfig: [
    { id: 206, text: '名字只能使用汉字、字母和数字' },
    // Shown in turn while the game loads.
    { id: 1000, text: '离线时历练收益也会累积，记得常回来领取' },
    { id: 1001, text: '速度高的英雄先出手，先手往往决定胜负' },
    { id: 1002, text: '同阵营的英雄一起上阵，可以激活阵营羁绊' },
    { id: 1003, text: '前排承受伤害，后排负责输出，站位很重要' },
    { id: 1004, text: '多余的装备可以分解，换回锻造材料' },
    { id: 1005, text: '加入仙盟，可与盟友一起挑战盟会首领' },
    { id: 1006, text: '每日任务的活跃宝箱里藏着不少元宝' },
    { id: 1007, text: '打不过关卡时，先看看英雄能不能升级或突破' },
    { id: 1008, text: '好友每天可以互赠友情点，用来招募英雄' },
    { id: 1009, text: '竞技场的排名奖励每晚通过邮件发放' },
    { id: 1010, text: '主角的法宝技能要留到关键回合再施放' },
  ],
};
