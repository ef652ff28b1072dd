/** What the VIP levels bring. Other areas add the privileges that they read. */
import { answer, daily, grant, part, pay, type Rows, refuse, rowsOf } from '../../area.ts';
import { role } from '../player/role.ts';
import { isCardActive } from './cards.ts';
import { VIP_EXP } from './prices.ts';

const [GET_MSG, BUY_GIFT, CLAIM_DAYAWARD] = [31500, 31501, 31502] as const;

const SUPREME = 2;
const DAY_AWARD = '1:1:50#2:1:50000#31:5:1';

const privileges: readonly (readonly [type: number, at: (lv: number) => number, intro: string])[] = [
  [1, (lv) => 300 + 20 * lv, '装备背包容量{#009b04|N}格。'],
  [2, (lv) => 200 + 10 * lv, '圣物背包容量{#009b04|N}格。'],
  [3, (lv) => 60 * Math.max(0, lv - 5), '历练收益累积上限{#009b04|+N}分钟。'],
  [4, (lv) => 5 * Math.max(0, lv - 5), '历练经验与铜币收益{#009b04|+N%}'],
  [7, (lv) => 3 + lv, '狩猎商店每日可刷新{#009b04|N}次。'],
  [12, (lv) => 60 * Math.max(0, lv - 5), '锻造时间缩短{#009b04|N}秒。'],
];

export const rows: Rows = {
  vipConfig: VIP_EXP.map((exp, lv) => ({
    id: lv + 1,
    lv,
    exp,
    name: `VIP${lv}`,
    award: `${lv < 3 ? `31:5:${lv + 1}` : `32:5:${lv}`}#2:1:${20_000 * (lv + 1)}#1:5:${20 * (lv + 1)}#2:5:${10 * (lv + 1)}`,
    cost: lv < 2 || lv % 2 ? '0' : `1:1:${lv * 150}`,
  })),
  vipAuthorityConfig: privileges.flatMap(([type, at, intro]) =>
    VIP_EXP.flatMap((_, lv) => {
      const num = at(lv);
      const isNew = lv > 0 && at(lv - 1) === 0;
      return num
        ? { id: type * 100 + lv, lv, type, num, intro: intro.replace('N', String(num)), isShow: Number(isNew) }
        : [];
    }),
  ),
  gameConfig: [{ name: 'vip_day_award', value: DAY_AWARD }],
};

const gifts = part('vipGifts', ({ isVeteran }) => ({ taken: isVeteran ? [1, 2, 3, 4] : [] }));
const today = daily('vipToday', () => ({ isClaimed: false }));

answer(GET_MSG, (_, player) => ({ dayAward: today(player).isClaimed, vipBuyMsg: gifts(player).taken.join('#') }));
answer(BUY_GIFT, ({ lv }, player) => {
  const row = rowsOf('vipConfig').find((it) => it.lv === lv) ?? refuse('奖励不存在');
  if (role(player).vipLv < lv) refuse('VIP等级不足');
  if (gifts(player).taken.includes(row.id)) refuse('奖励已领取');
  const cost = row.cost === '0' ? '' : pay(player, row.cost);
  gifts(player).taken.push(row.id);
  return { cost, award: grant(player, row.award) };
});
answer(CLAIM_DAYAWARD, (_, player) => {
  if (!isCardActive(player, SUPREME)) refuse('至尊月卡未激活');
  if (today(player).isClaimed) refuse('奖励已领取');
  today(player).isClaimed = true;
  return { award: grant(player, DAY_AWARD) };
});
