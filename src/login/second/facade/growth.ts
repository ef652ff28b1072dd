/** Features that make the player's heroes stronger: children, affinity, support, machines, totems. */
import type { Node } from '../../../engine/Node.ts';
import type { Row } from '../../../schema/types.ts';
import { blank, empty, later, no, none, nothing, zero } from './answers.ts';

/** Shares of attributes by name: `hp`, `atk`, `def`, `sp` and their percentages. */
export type Attributes = Readonly<Record<string, number>>;

/** A piece of a child's equipment. */
export interface ChildPiece {
  readonly biaoshi: 'ZiNvEquipInfoModel';
  readonly id: number;
  /** The id of its kind. */
  readonly equipId: number;
  readonly starLv: number;
  /** The child who wears the piece; 0 if none does. */
  readonly dressHero: number;
}
export interface DressedChild {
  readonly children_id: number;
  /** The ids of the pieces in the child's slots; 0 for an empty slot. */
  readonly equipIds: readonly number[];
}

export const growth = {
  /** Whether the daily assistant is at work. Meanwhile no tips and awards are shown. */
  isMaidRun: no(),

  // Enlightenment
  wuDaoRedPoint: no(),

  // The children's equipment
  getAllZiNvEquipDsRed: no(),
  /** `worn` 0: all pieces, 1: those that no child wears, 2: the worn ones. If sorted, the most stars come first. */
  getZiNvEquipArr: empty<ChildPiece, [worn?: 0 | 1 | 2, isSorted?: boolean]>(),
  getZiNvEquipById: none<{ config: Readonly<Row<'childrenEquipConfig'>> | null }, [id: number]>(),
  getZiNvEquipNumById: zero<[id: number]>(),
  getZiNvEquipDsNumById: zero<[id: number]>(),
  setZiNvEquipDsByIdAndNum: later<[id: number, by: number]>(),
  getZiNvEquipDressRed: no<[child: DressedChild]>(),
  getZiNvEquipIntro: nothing<[piece: ChildPiece]>(),
  getZiNvEquipUpStarRed: no<[child: DressedChild]>(),
  getZinvEquipDressHasRed: no<[child: DressedChild]>(),
  /** The attributes that complete suits add to a child. */
  getZiNvSuitAtt: empty<Partial<Attributes>, [child: DressedChild]>(),
  /** Shows a child's slots in a box. */
  refreshZiNvEquipOne: nothing<[box: Node, child: DressedChild]>(),
  /** Makes pieces. `mode` 1: of one kind; 2: all that can be made. */
  ziNvEquipCompose: nothing<[mode: 1 | 2, isTip?: number, id?: number, count?: number]>(),

  // Affinity with heroes
  openFavorability: nothing(),
  isShowReviewHero: no(),
  showViewReviewHero: nothing<[heroId: number]>(),

  // The supporting hero
  supportGetFightSkill: empty<Readonly<Row<'skillConfig'>>>(),
  supportIsCanOpen: no<[isTip?: boolean]>(),
  supportIsShow: no<[isTip?: boolean]>(),
  supportRedPoint: no(),

  // Machines
  addApplianceEquipNum: later<[partId: number, by: number]>(),
  addApplianceTips: nothing<[partId: number]>(),
  getAPEquipNumById: zero<[partId: number]>(),
  /** Whether a line-up may have this machine: it is launched and has a skill. */
  getAppBattleById: no<[machineId: number]>(),
  /** Whether machines can join a line-up at all. */
  getAppUseBattle: no(),
  /** The launched machines that a hero guards. */
  getHeroApplId: empty<object, [heroId: number]>(),
  setAppBattleId: nothing<[machineId: number]>(),

  // Totems
  getExpByTTZL: zero(),
  /** `mode` 1 sets the experience, 2 adds to it. */
  setExpByTTZL: nothing<[value: number, mode: 1 | 2]>(),
  addTotem: later<[id: number]>(),
  getTotemDebrisNumById: zero<[id: number]>(),
  getTotemNumById: zero<[id: number]>(),
  openTotemDebrisTips: nothing<[id: number]>(),
  openTotemTips: nothing<[id: number]>(),
  /** Counts a deed of the player for his totems: its kind, from 1 to 25, how often, and its awards or tasks. */
  refreshTotem: later<[type: number, amount: number, what?: string | readonly number[]]>(),
  setTotemDebris: later<[id: number, by: number]>(),

  // The points of the race recruits
  /** Undefined until the server has told the points. */
  getRaceGrade: none<{ held: number; price: { points: number; vip: number } }>(),
  openRaceGrade: nothing<[race: number]>(),

  // The wave event
  getConditionByDayXJMZ: blank(),
  isXJMZActivity: no(),
  /** Answers another player's call for help; `type` 1 accepts it. `isChat` says that the call stood in the chat. */
  setXJMZFriendCL: nothing<[type: 1 | 2, userId: string, isChat?: boolean]>(),
};
