/*
 * Maps the names of pop-ups to functions that make what they are opened with, afresh on each call.
 * Most return an options object; two build the view with `makeView`, as their constructors take
 * separate arguments.
 */
import { makeView } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';

const question = '是否花费 50 元宝？';

/** What the shared pop-ups are opened with in tests. */
export const samples: Samples = {
  ArenaTipPanel: () => ({ title: '提示', content: question }),
  AwardPreview: () => ({ award: '1:1:500#3:5:12', note: '活跃度达到 100 可领取' }),
  BetAwards: () => ({
    pages: [{ claims: () => [{ title: '竞猜 1 次', award: '1:1:5', state: 'claimable', claim() {} }] }],
    events: [],
  }),
  // Without a callback and an owner, a yes runs nothing.
  BountyTipUI: () => makeView('BountyTipUI', undefined, undefined, question),
  PublicBuyNumPanel: () => ({ costProp: '1:1:50', title: '购买次数', fun() {}, currNum: 1, canNum: 5 }),
  ShopBuyPanel: () => ({ prop: '3:5:1', costProp: '1:1:50', limitNum: 5, limitLab: '每日限购: 5/5', fun() {} }),
  TowerMopUpTipUI: () => makeView('TowerMopUpTipUI', undefined, undefined, question),
  XianJieMiZongTips: () => ({ title: '提示', msg: question }),
};
