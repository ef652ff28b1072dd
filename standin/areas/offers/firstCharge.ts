/** The gifts for the first payments. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, dayNumber, grant, itemType, joined, type Player, part, type Rows } from '../../area.ts';
import { builtIn } from '../activity/listing.ts';
import { claim } from '../common/deals.ts';
import { ordinaryId } from '../equip/kinds.ts';
import { role } from '../player/role.ts';
import { OrderType, paidOrders } from '../recharge/orders.ts';

const FIRSTCHARGE_RECEIVE = 31809;

builtIn([ActivityCMD.SHOU_CHONG]);

const VERSION = 1;
const HERO = 302;
/** The extra gift, which can be claimed only in the first two days (in seconds) of a player. */
const EXTRA = { limitAward: '1:1:200#32:5:2', timeNum: 2 * 24 * 60 * 60 };

/** Two pieces of equipment a day make a whole set of the quality. */
const tiers = {
  6: { quality: 3, awards: [`${HERO}:7:1#31:5:3#2:1:50000`, '31:5:3#1:5:100#2:1:50000', '31:5:4#2:5:100#2:1:80000'] },
  30: { quality: 4, awards: ['1:1:300#32:5:2#2:1:200000', '32:5:2#1:5:300#2:5:200', '32:5:3#3:5:20#2:1:300000'] },
};
const piece = (quality: number, slot: number): string => `${ordinaryId(1, quality, slot)}:${itemType.equip}:1`;
const gifts = Object.entries(tiers).flatMap(([num, { quality, awards }], tier) =>
  awards.map((award, i) => ({
    id: tier * awards.length + i + 1,
    name: `累充${num}元第${i + 1}天`,
    num: Number(num),
    day: i + 1,
    award: joined([award, piece(quality, 2 * i + 1), piece(quality, 2 * i + 2)]),
    ...EXTRA,
    version: VERSION,
  })),
);

export const rows: Rows = {
  activityFirstPayConfig: gifts,
  gameConfig: [{ name: 'activity_first_pay_show', value: String(HERO) }],
};

/** The veteran has claimed all gifts, which removes their icon: a sixth one beside the city would cover a building. */
const claimed = part('firstCharge', ({ isVeteran }) => ({ ids: isVeteran ? gifts.map(({ id }) => id) : [] }));

const counted = (player: Player) => paidOrders(player).filter(({ type }) => type !== OrderType.vouchers);

atLogin(1000255, (player) => ({ awardMsg: claimed(player).ids.join('#'), version: VERSION }));
answer(FIRSTCHARGE_RECEIVE, ({ awardId, getLimit }, player) => {
  const orders = counted(player);
  const paid = orders.reduce((sum, { price }) => sum + price, 0);
  const gift = gifts.find(({ id }) => id === awardId);
  const day = orders[0] ? dayNumber(orders[0].paidAt, player.now) : 1;
  const { ids } = claimed(player);
  const isFirstOfTier = !ids.some((id) => gifts.find((it) => it.id === id)?.num === gift?.num);
  const isInTime = player.now <= role(player).userAddTime + EXTRA.timeNum * 1000;
  const award = claim(player, ids, gift, gift !== undefined && paid >= gift.num && day >= gift.day);
  return { award: getLimit && isFirstOfTier && isInTime ? joined([award, grant(player, EXTRA.limitAward)]) : award };
});
