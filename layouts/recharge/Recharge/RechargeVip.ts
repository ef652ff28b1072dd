/*
 * Builds the page of VIP levels: a row of level tabs, the privileges of a level, and two rows with
 * its pack and the daily gift. It has the same header and window tabs as the recharge page, and
 * its button stands where that page has the one for privileges.
 */
import { activityPanel, button, flatList, group, hbox, label, tabList } from '../../kit/index.ts';
import { band, ground } from '../../shared/awardRow.ts';
import { claimRow } from '../../shared/claimRow.ts';
import { giftRow } from '../../shared/goods.ts';
import { vipHeader } from '../../shared/vipHeader.ts';

const words = { bold: true, ground: 'azure' } as const;
const heading = [
  label('lbVipTitle', 'VIP12', { ...words, size: 22, tone: 'title' }),
  label('x_lab1', '累计充值', words),
  label('lbCharge', '20000元', { ...words, tone: 'title' }),
  label('x_lab2', '即可享受以下特权', words),
];
/**
 * The list is tied to the top and bottom of the group, and starts at 52 to leave room for the
 * heading.
 */
const privileges = group(
  [
    ground(),
    band(),
    hbox('', heading, { gap: 8, x: 24, y: 12 }),
    flatList('x_privileges', {
      cell: 'Recharge/RechargeBanText',
      left: 24,
      right: 24,
      top: 52,
      bottom: 14,
      empty: '暂无特权',
    }),
  ],
  { w: 690, h: 0, ground: 'silk' },
);
/**
 * The shared rows are made for cells of 690 by 150, so a group that holds one directly needs that
 * size.
 */
const ROW = { w: 690, h: 150, ground: 'silk' } as const;

export default activityPanel(
  {
    poster: 'Recharge/rechargePoster2.png',
    offer: [...vipHeader, button('btnRecharge', 'yellow', '充值', { small: true, x: 26, y: 128 })],
    window: ['月卡', '充值', '贵宾', '代金券'],
  },
  [
    tabList('x_levels', { words: ['VIP0', 'VIP1', 'VIP2', 'VIP3', 'VIP4', 'VIP5'], w: 690 }),
    privileges,
    group(giftRow({ title: 'VIP12 特权礼包', names: { button: 'btnBuy' } }), ROW),
    group(claimRow({ title: '至尊月卡专享 · VIP每日礼', names: { button: 'btnBuyMonth' } }), ROW),
  ],
);
