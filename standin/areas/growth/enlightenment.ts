/** Enlightenment: three grades of three layers of eight stages. */
import {
  answer,
  atFirst,
  book,
  grant,
  inLogin,
  type Pictures,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  rowOf,
} from '../../area.ts';
import { clearedCheckpoints } from '../adventure/progress.ts';
import { claim } from '../common/deals.ts';
import { ladder } from '../common/ladder.ts';
import { realm } from '../lead/realm.ts';
import { role } from '../player/role.ts';
import { material } from './materials.ts';

/**
 * Builds a ladder of 72 levels, raises the player along it one level at a time, and hands out
 * awards at set levels. `steps` holds a row for each level from 0, and the upgrade handler uses
 * the player's level directly as the index into it. A row describes the level already reached,
 * while its `need` and `cost` are what leaving that level takes. The state is just the level and
 * the ids of the claimed awards.
 */
const [WUDAOSHENGJI, WUDAOAWARD] = [200519, 200520] as const;

const GRADES = ['闻道', '问道', '证道'];
const STAGES = ['凝神', '静心', '观息', '守一', '忘形', '坐照', '通玄', '归真'];
const NUMERALS = '一二三四五六七八';
const LAYERS = 3;
const PER_GRADE = LAYERS * STAGES.length;
const TOP = GRADES.length * PER_GRADE;

/** What the stages of a layer raise in turn; the first and the last one raise more. */
const signs = { atk: 'broadsword:steel', hp: 'hearts:red', big: 'yin-yang:steel' };
const markerOf = (name: string): string => `image/wudao/wudaoicon${name}`;
const gradeIcon = (grade: number): string => `image/wudao/grade${grade}.png`;

/** What some steps require besides their cost, as "kind:number", by the level from which they start. */
const needs: Record<number, string> = { 8: '1:20', 16: '2:60', 24: '3:8', 32: '1:50', 40: '2:90', 48: '3:14' };

const steps = ladder(1, 0, TOP, (lv) => {
  // Level 1 is the first stage, so positions count from `lv - 1`; level 0 borrows the position of
  // level 1. `layers` runs on across the grades: level 25 has index 24, which gives grade 1,
  // layers 3 and stage 0, while `classLv` starts again at 1.
  const index = Math.max(0, lv - 1);
  const [grade, layers, stage] = [
    Math.floor(index / PER_GRADE),
    Math.floor(index / STAGES.length),
    index % STAGES.length,
  ];
  const [classLv, full] = [(layers % LAYERS) + 1, Math.floor(lv / STAGES.length)];
  // The first stage of every layer but the very first, such as levels 9, 17 and 25; its `stage` is
  // -1.
  const isBreakthrough = layers > 0 && stage === 0;
  return {
    gradeLv: grade + 1,
    classLv,
    stage: isBreakthrough ? -1 : lv && stage + 1,
    icon: gradeIcon(grade + 1),
    stageIcon: markerOf(stage === 0 || stage === STAGES.length - 1 ? 'big' : lv % 2 ? 'atk' : 'hp'),
    textClass: `${GRADES[grade]}境 · ${NUMERALS[classLv - 1]}重`,
    textStage: lv ? STAGES[stage]! : '初窥门径',
    need: needs[lv] ?? '0',
    cost: `${material('tea', 2 + Math.floor(lv / 2))}#2:1:${(lv + 1) * 1000}`,
    atk: Math.ceil(lv / 2) * 30,
    hp: Math.floor(lv / 2) * 300 + layers * 500,
    sp: full * 2 + layers,
    talismanDamage: layers,
    talismanCritiDamage: grade * 5,
    talismanCrit: grade * 2,
    talismanEffectHit: grade * 2,
  };
});

export const rows: Rows = {
  wudaoConfig: steps,
  wudaoAwardConfig: [8, 16, 24, 36, 48, 60, TOP].map((needLv, i) => ({
    id: i + 1,
    needLv,
    icon: `悟道达到${needLv}级`,
    award: `1:1:${100 + i * 50}#${material('tea', 20 + i * 10)}#${material('fruit', 50)}`,
  })),
};

/**
 * The rows name a marker without its ending; here each one gets two pictures, `_1` in colour and
 * `_0` in grey.
 */
export const pictures: Pictures = Object.fromEntries([
  ...GRADES.map((name, i) => [
    gradeIcon(i + 1),
    { kind: ['greenSeal', 'blueSeal', 'seal'][i], word: name[0], width: 90, height: 90 },
  ]),
  ...Object.entries(signs).flatMap(([name, sign]) => [
    [`${markerOf(name)}_1.png`, { kind: 'sign', sign }],
    [`${markerOf(name)}_0.png`, { kind: 'greySign', sign }],
  ]),
]);

// The veteran stands two steps before the next grade.
export const enlightenment = part('enlightenment', (player) => ({
  lv: player.isVeteran ? PER_GRADE - 1 : 0,
  claimed: player.isVeteran ? [1] : [],
}));
const recordOf = (player: Player) => ({
  wdLv: enlightenment(player).lv,
  wdAwardMsg: enlightenment(player).claimed.join('#'),
});

atFirst((player) => player.isVeteran && grant(player, material('tea', 160)));
inLogin((player) => ({ userModel: recordOf(player) }));

answer(WUDAOSHENGJI, (_request, player) => {
  const state = enlightenment(player);
  // Must come first, since the row of the top level also carries a cost.
  if (state.lv === TOP) refuse('已达最高等级');
  const { need, cost } = steps[state.lv]!;
  const [type = 0, value = 0] = need.split(':').map(Number);
  // The kind is an index into this list. A need of "0" gives kind 0 and value 0, so it passes.
  if (([0, clearedCheckpoints(player), role(player).userLv, realm(player).lv][type] ?? 0) < value) refuse('条件不足');
  pay(player, cost);
  state.lv++;
  return {};
});

answer(WUDAOAWARD, ({ id }, player) => {
  const [state, row] = [enlightenment(player), rowOf('wudaoAwardConfig', id) ?? refuse('没有这项奖励')];
  // Reaching the level exactly is enough. The veteran at 23 has claimed the award for 8 and can
  // still claim the one for 16.
  return { award: claim(player, state.claimed, row, state.lv >= row.needLv) };
});

book('enlightenment', recordOf);
