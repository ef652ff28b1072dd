/** The wheel on which the tournament's tokens are spent. */
import {
  answer,
  atFirst,
  entrants,
  grant,
  part,
  pay,
  Random,
  refuse,
  rowOf,
  rowsOf,
  setting,
  times,
} from '../../../area.ts';
import { role } from '../../player/role.ts';

/**
 * Sells wheel tokens, spends them on draws and keeps a list of recent wins for each player. A spin
 * takes the tokens that a purchase grants, draws rows of one config table by weight, and appends
 * them to the list that the records request reads back.
 */
const SPIN = 33802;
const BUY = 33803;
const RECORDS = 33813;
const MOST_RECORDS = 20;

/**
 * A new list starts with 8 entries under entrants' names, picked by a generator made from the
 * player's id.
 */
const records = part('sectWheel', (player) => {
  const random = new Random(`wheel ${player.userId}`);
  const slots = rowsOf('factionyanwuRecruitConfig').map(({ id }) => id);
  return { list: random.some(entrants, 8).map(({ name }) => ({ name, awardId: random.pick(slots) })) };
});

atFirst((player) => {
  if (player.isVeteran) grant(player, times(setting('yanwu_recruit_prop'), 12));
});

answer(BUY, ({ number }, player) => {
  if (number < 1) refuse('数量错误');
  const cost = pay(player, times(setting('yanwu_recruit_cost'), number));
  return { cost, award: grant(player, times(setting('yanwu_recruit_prop'), number)) };
});
answer(SPIN, ({ number }, player) => {
  if (number !== 1 && number !== 10) refuse('抽取次数错误');
  const cost = pay(player, times(setting('yanwu_recruit_prop'), number));
  const drawn = Array.from({ length: number }, () =>
    player.random.weighted(rowsOf('factionyanwuRecruitConfig'), ({ recruit }) => recruit),
  );
  // The reply names a single slot, that of the last draw, even after ten.
  const awardId = drawn.at(-1)!.id;
  const { petName: name } = role(player);
  const won = drawn.map(({ id }) => ({ name, awardId: id }));
  // The newest stand last. Eight starting entries and two spins of ten make 28, so the first 8
  // drop out.
  records(player).list = [...records(player).list, ...won].slice(-MOST_RECORDS);
  return { cost, award: grant(player, drawn.map(({ award }) => award).join('#')), awardId };
});
answer(RECORDS, (_, player) => ({
  recordList: records(player).list.filter(({ awardId }) => rowOf('factionyanwuRecruitConfig', awardId)),
}));
