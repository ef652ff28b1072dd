/** The price list, and the VIP levels that paying leads to. */
import { inLogin, type Player, part, type Rows, rowsOf } from '../../area.ts';
import { role } from '../player/role.ts';

/** A tier's id is its price, so rows of other tables say `topUpId: 30` for 30 yuan. */
const PRICES = [1, 3, 6, 12, 18, 30, 45, 68, 98, 128, 198, 328, 448, 648];
const EXP_PER_YUAN = 10;
export const VIP_EXP = [0, 60, 300, 1000, 2000, 5000, 10_000, 20_000, 30_000, 50_000, 80_000, 120_000, 200_000];

export const rows: Rows = {
  topUpConfig: PRICES.map((price) => ({ id: price, name: `${price}元礼包`, price })),
};

const vip = part('vip', (player) => ({ exp: VIP_EXP[role(player).vipLv] ?? 0 }));

export function addVipExp(player: Player, price: number): void {
  vip(player).exp += price * EXP_PER_YUAN;
  role(player).vipLv = rowsOf('vipConfig').findLast(({ exp }) => exp <= vip(player).exp)?.lv ?? 0;
}

inLogin((player) => ({ userModel: { vipExp: vip(player).exp } }));
