/** The month cards, which paying activates. */
import { activationSettings, CARD_DAYS } from '../../../src/game/recharge/cards/cardType.ts';
import { answer, atLogin, DAY, grant, type Player, part, type Rows, refuse, startOfDay } from '../../area.ts';
import { sendMail } from '../social/mail.ts';
import { measure, TaskDataMsg } from '../task/deeds.ts';
import { onPayment } from './orders.ts';

/**
 * Payments add up on each inactive card until its price is reached; then it becomes active and a
 * mail brings the one-time reward. From then on the player may claim a daily award until the card
 * lapses. Code that needs a card's state goes through `cardOf`, which clears a lapsed one first.
 */
const RECEIVE = 31815;

const SUPREME = 2;
const kinds = [
  { id: 1, type: 1, name: '超值月卡', num: 30, award: '1:1:100#2:1:20000', once: '1:1:300#31:5:3' },
  { id: 2, type: 2, name: '至尊月卡', num: 98, award: '1:1:300#2:1:50000#1:5:20', once: '1:1:980#32:5:3#2:5:50' },
] as const;

export const rows: Rows = {
  activityCardConfig: kinds.map(({ id, type, num, award }) => ({ id, type, num, award })),
  gameConfig: kinds.map(({ type, once }) => ({ name: activationSettings[type], value: once })),
};

/** `startTime` 0: not active. */
const unpaid = { paid: 0, startTime: 0, lastGetAwardTime: 0 };
/**
 * Each record is a fresh copy of `unpaid`, since cards are changed in place and would otherwise
 * share their state.
 */
const cards = part('monthCards', ({ isVeteran, now }) => ({
  1: isVeteran ? { ...unpaid, paid: 30, startTime: startOfDay(now - 8 * DAY) } : { ...unpaid },
  2: { ...unpaid, paid: isVeteran ? 30 : 0 },
}));

/**
 * Expiry is noticed on reading, with no timer. The reset clears the paid sum too, so a lapsed card
 * has to be paid for in full again.
 */
function cardOf(player: Player, type: 1 | 2): typeof unpaid {
  const card = cards(player)[type];
  const hasLapsed = card.startTime > 0 && player.now >= card.startTime + CARD_DAYS * DAY;
  return hasLapsed ? Object.assign(card, unpaid) : card;
}
export const isCardActive = (player: Player, type: 1 | 2): boolean => cardOf(player, type).startTime > 0;

// One payment counts in full towards every inactive card: 30 activates the first and brings the
// second to 30 of 98. Active cards are skipped, so paying doesn't extend them, and anything above
// the price is dropped.
onPayment((player, price) => {
  for (const { type, name, num, once } of kinds.filter((it) => !isCardActive(player, it.type))) {
    const card = cardOf(player, type);
    card.paid = Math.min(card.paid + price, num);
    if (card.paid < num) continue;
    card.startTime = startOfDay(player.now);
    sendMail(player, { title: `${name}已激活`, message: '激活奖励在此，每日奖励请到月卡页领取。', reward: once });
  }
});
measure(TaskDataMsg.JIHUOZHAOJIYUEKA, (player) => Number(isCardActive(player, SUPREME)));

atLogin(1000220, (player) => ({
  card: kinds
    .filter(({ type }) => isCardActive(player, type))
    .map(({ type }) => {
      const { startTime, lastGetAwardTime } = cardOf(player, type);
      return { cardType: type, startTime, lastGetAwardTime };
    }),
  typeNum: kinds.map(({ type }) => ({ id: type, num: cardOf(player, type).paid })),
}));
answer(RECEIVE, (request, player) => {
  const { type, award } = kinds.find((it) => it.type === request.type) ?? refuse('没有这种月卡');
  if (!isCardActive(player, type)) refuse('月卡未激活');
  // Compares with the start of today, not with 24 hours, so a claim late in the evening allows
  // another after midnight.
  if (cardOf(player, type).lastGetAwardTime >= startOfDay(player.now)) refuse('奖励已领取');
  cardOf(player, type).lastGetAwardTime = player.now;
  return { award: grant(player, award) };
});
