/** Comprehending and practising methods of cultivation. Their conditions are left to the client. */
import { answer, atFirst, atLogin, book, grant, type Player, part, pay, refuse, rowOf, rowsOf } from '../../area.ts';
import { tea } from './treeRows.ts';

const ACTIVATE = 33161;
const PRACTISE = 33162;
const ACTIVATE_BONUS = 33163;
const TREE = 1000292;

/**
 * An xinfaTime of 0 means that there is nothing to wait for, since practising compares it with the
 * present time.
 */
const known = (xinfaId: number, xinfaLv: number, xinfaTime = 0) => ({ xinfaId, xinfaLv, xinfaTime });

/** The veteran has one method complete, and one that is two levels short of its second tier. */
export const tree = part('tree', (player) => ({
  methods: player.isVeteran ? [known(1, 11), known(2, 9)] : [],
  bonuses: [] as number[],
}));

/**
 * In xinfaAddConfig the column stage holds the id of the method, unlike in xinfaConfig, where it
 * is the method's own stage.
 */
const levelRow = ({ xinfaId, xinfaLv }: { xinfaId: number; xinfaLv: number }) =>
  rowsOf('xinfaAddConfig').find(({ stage, lv }) => stage === xinfaId && lv === xinfaLv) ?? refuse('没有这一级');
const methodOf = (player: Player, id: number) => tree(player).methods.find(({ xinfaId }) => xinfaId === id);

atFirst((player) => player.isVeteran && grant(player, tea(200)));
atLogin(TREE, (player) => ({ xinFaList: tree(player).methods, record: tree(player).bonuses.join('#') }));

answer(ACTIVATE, ({ xinFaId }, player) => {
  const row = rowOf('xinfaConfig', xinFaId) ?? refuse('没有这门心法');
  if (methodOf(player, xinFaId)) refuse('已经领悟');
  const cost = pay(player, row.cost);
  // times is in seconds and player.now in milliseconds, so 60 becomes now + 60000. For a method
  // without a wait, && yields the 0 itself.
  const xinfa = known(xinFaId, 0, row.times && player.now + row.times * 1000);
  tree(player).methods.push(xinfa);
  return { cost, xinfa };
});

answer(PRACTISE, ({ xinFaId }, player) => {
  const xinfa = methodOf(player, xinFaId);
  // A method that is still being comprehended is already in the list, but is refused like an
  // unknown one until its time has come.
  if (!xinfa || xinfa.xinfaTime > player.now) refuse('尚未领悟');
  const row = levelRow(xinfa);
  if (row.nextId === -1) refuse('已经圆满');
  // The row of the present level holds the price of the next step: method 2 at level 9 pays the
  // 100 of row 209 and reaches 10. xinfa is the stored object, so the increment is kept.
  const cost = pay(player, row.cost);
  xinfa.xinfaLv++;
  return { cost, xinfa };
});

answer(ACTIVATE_BONUS, ({ completenessId }, player) => {
  const { methods, bonuses } = tree(player);
  const row = rowOf('xinfaMaxConfig', completenessId) ?? refuse('没有这个加成');
  if (bonuses.includes(row.id)) refuse('已经激活');
  // A nextId of -1 marks a complete method. With one complete, the bonus with num 1 passes and the
  // one with num 2 is refused.
  if (methods.filter((it) => levelRow(it).nextId === -1).length < row.num) refuse('圆满的心法不足');
  const cost = pay(player, row.cost);
  bonuses.push(row.id);
  return { cost, record: bonuses.join('#') };
});

book('tree', (player) => Object.fromEntries(tree(player).methods.map(({ xinfaId, xinfaLv }) => [xinfaId, xinfaLv])));
