/** The city's events: one of each kind, and when all four are done, four more. */
import { action, eventType } from '../../../src/game/city/incidents/records.ts';
import { answer, daily, grant, HOUR, type Player, pay, type Rows, refuse, rowOf } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';
import { OrderType, sell } from '../recharge/orders.ts';

/**
 * Commands of the four requests answered at the end.
 */
const [GET_MSG, DO_EVENT, ADD_STORE, GET_OPEN] = [30140, 30141, 30143, 30144] as const;

/**
 * Two rounds of four events; roundOf has rows for no more than these two.
 */
const MOST_A_DAY = 8;
/**
 * Added to the current time when a round is made, for all of its events alike.
 */
const STORE_TIME = 2 * HOUR;
/** The first of a question's answers is the right one. */
const RIGHT = 1;
/**
 * The exchange takes its award from its own row and the store from the goods, so neither is listed
 * here.
 */
const AWARDS = { battle: '1:1:30#2:1:20000', question: '1:1:20#2:5:5' };

/** The pictures of somebody in an event: a hero's, or those drawn from any other number. */
const looksLike = (hero: number) => ({
  icon: `image/HeroHead/herocircle${hero}.png`,
  image: `image/SkillIcon/halfimage${hero}.png`,
});
/**
 * One band for each round, with ids ten apart to keep their rows from clashing.
 */
const bands = [932_001, 932_011].map((firstId) => npcTeam({ firstId, lv: 20, size: 3, strength: 0.6 }));

/**
 * A round's number serves as the id of its battle, question and exchange, so each of these tables
 * needs rows 1 and 2. In `txt` the words after a success stand before the '#', those after a
 * failure behind it.
 */
export const rows: Rows = {
  gameConfig: [
    { name: 'incident_award_num', value: String(MOST_A_DAY) },
    { name: 'incident_num', value: '4' },
  ],
  tipsConfig: [
    { id: 202, text: '这道题已经答过了' },
    { id: 292, text: '另一场奇遇的战斗还没有结束' },
  ],
  npcConfig: bands.flatMap((band) => band.rows),
  incidentBattleConfig: [
    {
      id: 1,
      name: '落难猎户',
      npc: bands[0]!.npc,
      ...looksLike(404),
      text: '一伙山妖抢了我的猎物，还一路追进了城！仙友，救命啊！',
      txt: '多谢仙友出手！这点心意，请务必收下。#连仙友也不是对手……我还是先躲一躲吧。',
    },
    {
      id: 2,
      name: '采药仙',
      npc: bands[1]!.npc,
      ...looksLike(305),
      text: '我守了百年的灵芝被小妖偷走了，帮我夺回来吧！',
      txt: '灵芝完好无损，太好了！#唉，只好再等上一百年了。',
    },
  ],
  incidentAnswerConfig: [
    {
      id: 1,
      name: '赶考书生',
      answer: '天涯若比邻#万里共婵娟#何处不相逢#千里快哉风',
      ...looksLike(146),
      text: '仙友请留步！小生一时想不起来，“海内存知己”的下一句是什么？',
      txt: '正是这句！多谢仙友指点，小小谢礼不成敬意。#似乎不是这句……小生再去问问别人吧。',
    },
    {
      id: 2,
      name: '提灯小鬼',
      answer: '影子#灯笼#月亮#脚印',
      ...looksLike(203),
      text: '猜个谜吧：你走它也走，你停它也停，灯一灭它就不见。它是什么？',
      txt: '猜对啦！这个送给你。#嘻嘻，猜错啦！',
    },
  ],
  incidentExchangeConfig: [
    {
      id: 1,
      name: '化缘僧',
      cost: '2:1:20000',
      award: '1:1:30#31:5:1',
      skipId: 1,
      ...looksLike(402),
      text: '山中古寺年久失修，施主可愿布施些铜币？贫僧自有回礼。',
    },
    {
      id: 2,
      name: '铸剑师',
      cost: '121:5:10',
      award: '1:1:40',
      skipId: 3,
      ...looksLike(403),
      text: '炉火正旺，强化石却用完了。匀我一些，价钱好商量！',
    },
  ],
  incidentStoreConfig: [
    { id: 1, award: '2:1:10000', cost: '0' },
    { id: 2, award: '31:5:2', cost: '1:1:60' },
    { id: 3, award: '32:5:2', cost: '0', topUpId: 6 },
  ],
};

function roundOf(player: Player, round: number) {
  // Makes ids unique across days and rounds: on day 12 the second round starts from 1220, and the
  // type is added. This holds as long as the types stay below 10.
  const firstId = player.serverDay * 100 + round * 10;
  const event = (type: number, typeData: string, award = '') => ({
    id: firstId + type,
    type,
    typeData,
    award,
    time: String(player.now + STORE_TIME),
    buyRecord: '',
  });
  // `typeData` is the id of a row for three of the kinds; for the store it is the list of goods on
  // offer.
  return [
    event(eventType.battle, String(round), AWARDS.battle),
    event(eventType.question, String(round), AWARDS.question),
    event(eventType.store, '1#2#3'),
    event(eventType.exchange, String(round), rowOf('incidentExchangeConfig', round)?.award),
  ];
}
type Incident = ReturnType<typeof roundOf>[number];

/**
 * The day starts with round 1; finish brings in round 2.
 */
export const incidents = daily('incidents', (player) => ({ count: 0, userIncidentList: roundOf(player, 1) }));

/**
 * Undefined once an event is finished, since finish takes it off the list. Callers decide whether
 * that is an error.
 */
const find = (player: Player, id: number) => incidents(player).userIncidentList.find((it) => it.id === id);

/**
 * Counts an event as done and removes it. After the fourth the list is empty with a count of 4, so
 * round 2 is made and pushed; after the eighth the list stays empty.
 */
function finish(player: Player, done: Incident): void {
  const today = incidents(player);
  today.count++;
  // Compares objects, not ids, so `done` must be the very entry that find returned.
  today.userIncidentList = today.userIncidentList.filter((it) => it !== done);
  if (today.userIncidentList.length || today.count >= MOST_A_DAY) return;
  today.userIncidentList = roundOf(player, 2);
  player.pushAfter(30145, { userIncidentList: today.userIncidentList });
}

function goodsOf(store: Incident, goodsId: number) {
  // Splits into whole ids, so that 1 would not match 11. An empty `buyRecord` splits into one
  // empty text, which equals no id.
  const [offered, bought] = [store.typeData, store.buyRecord].map((ids) => ids.split('#').includes(String(goodsId)));
  return (offered && !bought && rowOf('incidentStoreConfig', goodsId)) || refuse('商品已售罄');
}
function sold(player: Player, store: Incident, goodsId: number): void {
  // The '#' is added only if something was bought before: '' becomes '2', then '2#1'.
  store.buyRecord += `${store.buyRecord && '#'}${goodsId}`;
  // Equal lengths mean that all is sold, in whatever order: '2#1#3' is as long as '1#2#3'. This
  // relies on goodsOf refusing anything bought already, as a repeated id would falsify the length.
  if (store.buyRecord.length === store.typeData.length) finish(player, store);
}

answer(GET_OPEN, (_, player) => ({ userIncidentList: incidents(player).userIncidentList }));
answer(GET_MSG, (_, player) => incidents(player));

// Settles an event. The store stays until all its goods are gone, while each of the other kinds is
// over after one answer.
answer(DO_EVENT, ({ incidentId, answer: chosen, propId, winUserId }, player) => {
  const event = find(player, incidentId) ?? refuse('奇遇已经结束');
  const deal = { cost: '', award: '' };
  if (event.type === eventType.store) {
    const goods = goodsOf(event, propId);
    // Such goods are sold through the order at the end of this module instead.
    if (goods.topUpId) refuse('这件商品需要付款');
    // The cost is taken before the award is given, as the properties are evaluated in this order.
    Object.assign(deal, { cost: pay(player, goods.cost), award: grant(player, goods.award) });
    sold(player, event, propId);
  } else {
    // A question needs the right answer, an exchange the player's consent, and a battle both the
    // consent and a win.
    const isEarned =
      event.type === eventType.question
        ? chosen === RIGHT
        : chosen === action.take && (event.type === eventType.exchange || winUserId === player.userId);
    const price =
      event.type === eventType.exchange ? rowOf('incidentExchangeConfig', Number(event.typeData))?.cost : '';
    // Only the exchange has a price. If paying throws, finish below is not reached and the event
    // stays open.
    if (isEarned) Object.assign(deal, { cost: pay(player, price ?? ''), award: grant(player, event.award) });
    // Also after a wrong answer, a lost battle or a declined exchange: the event is gone and
    // counts towards the day's limit.
    finish(player, event);
  }
  // Read again after finish, which replaces the list with a new one.
  return { ...deal, userIncidentList: incidents(player).userIncidentList };
});

// Closes the store, whatever is left in it, and counts it as done. If it is already gone, the
// present state is simply returned.
answer(ADD_STORE, ({ incidentId }, player) => {
  const store = find(player, incidentId);
  if (store) finish(player, store);
  return incidents(player);
});

// Finds the goods under the same conditions as the free purchase. Nothing is marked as bought
// here; that happens only when `sold` is called, which may also finish the store.
sell(OrderType.cityStore, ({ id, incidentId }, player) => {
  const store = find(player, incidentId) ?? refuse('货郎已经离开');
  const { topUpId, award } = goodsOf(store, id);
  return { topUpId, award, sold: () => sold(player, store, id) };
});
