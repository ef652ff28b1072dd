/** Contests and trials with line-ups of their own. */
import type { DeployInfo, HeroInfo, Row } from '../../../schema/types.ts';
import { blank, empty, no, none, nothing, zero } from './answers.ts';

/** Heroes by their place in the line-up. */
type Placed = HeroInfo | undefined;
interface Formation {
  name: string;
  numId: string;
}
interface SkillSlot {
  id: number;
  skillId: number;
  unlock: string;
  pos: number;
  talisId: number;
}
interface Camp {
  id: number;
  race: string;
  getHeroLimited(): number;
}
/** How a battle ended, as its mode wants to know it. */
type BattleEnd = readonly unknown[];

/** Place and team of a hero, or twice -1. */
const nowhere = (_heroId: number): [place: number, team: number] => [-1, -1];

/** The throne war's editor of three teams. */
const editor = {
  addHeroInfoData: nothing(),
  exchangeData: nothing<[from: number, to: number]>(),
  getBattleData: empty<Placed>(),
  getDressSkillData: empty<SkillSlot>(),
  getFormationById: none<Formation, [id: number]>(),
  /** `kind` 0 is the race, 1 the class; index 0 is all of them. */
  getHeroData: empty<HeroInfo, [kind: 0 | 1, index: number]>(),
  handleAllData: nothing(),
  initSaveDmbl: nothing(),
  rushHeroData: empty<Placed>(),
  setSureBattlePos: nothing<[places: readonly number[], shrink?: boolean]>(),
};

export const contests = {
  // The sect tournament
  getIsYanWu: no(),
  getYanWuBattleById: (_heroId: number): number => -1,
  getYanWuSelect: zero(),
  getYanWuSelect1: zero(),
  setIsYanWu: nothing<[isEditing: boolean]>(),
  setYanWuSelect: nothing<[formationId: number]>(),
  setYanWuSelect1: nothing<[formationId: number]>(),
  /** Picture of the entrance; empty while there is none. */
  getGZBSBtnSkin: blank(),
  isYanWuStart: no(),
  setAppBattleIdYanWu: nothing<[machineId: number]>(),
  yanWuRed: no(),

  // The camp trial
  /** Asks for the next fight. With `isGoingOn` it follows another one, on the screen or in the background. */
  getBuffAndFightMsg: nothing<[isGoingOn?: boolean]>(),
  /** Leaves a run after a victory. */
  campFight: nothing(),
  getCampInfo: none<Camp>(),

  // The six-ring arena
  redAllLDLT: no(),

  // The cross-server arena
  getKFSRed: no(),

  // The imperial city contest
  getHuangChengZBOpenTime: blank(),
  getHuangChengZbred: no(),
  getIsHCZB: no(),
  getformSelectHCZB1: zero(),

  // The team cup
  getTEAMZBDefenseMsg: nothing(),
  getTeamZBOpenTime: blank(),
  setAppBattleIdTeamZB: nothing<[lineUp: DeployInfo]>(),
  teamZBSetDefenseMsg: nothing<[lineUp: DeployInfo]>(),
  TeamZBSGuessingCoin: zero(),
  getTeamZBSBtnSkin: blank(),
  getTeamZBred: no(),
  setTeamZBjcb: nothing<[by: number]>(),
  openTeamZBSView: nothing(),

  // The throne peak
  getThPeRedPoint: no(),

  // The throne war
  getTaskNum: zero<[type: number]>(),
  getWZCaiExp: zero(),
  setWZCaiExp: nothing<[by: number]>(),
  isCanReceive: no<[taskId: number]>(),
  isReceive: no<[taskId: number]>(),
  receiveAward: nothing<[type: number, id: number]>(),
  addHeroInfoDataWZZZ: editor.addHeroInfoData,
  exchangeDataWZZZ: editor.exchangeData,
  getBattleDataWZZZ: editor.getBattleData,
  getDressSkillDataWZZZ: editor.getDressSkillData,
  getFormationByIdWZZZ: editor.getFormationById,
  getHeroDataWZZZ: editor.getHeroData,
  handleAllDataWZZZ: editor.handleAllData,
  initSaveDmblWZZZ: editor.initSaveDmbl,
  rushHeroDataWZZZ: editor.rushHeroData,
  setSureBattlePosWZZZ: editor.setSureBattlePos,
  setSatgeWZZZ: nothing(),
  getBattleById: nowhere,
  getIsWangZuo: no(),
  setIsWangZuo: nothing<[isEditing: boolean]>(),
  getWZTimeNum: blank(),
  getWZallRed: no(),
  getWangZuoDuiWu: zero(),
  setWangZuoDuiWu: nothing<[team: number, flag: boolean]>(),
  getformSelect: zero(),
  getformSelect1: zero(),
  setBattleArr: nothing<[heroId: number]>(),
  wzGetSelectSkin: blank<[heroId: number]>(),

  // The star temple
  addZwSdTips: nothing<[id: number]>(),
  getXcEquipNumById: zero<[id: number]>(),
  getZwSdAtt: none<Readonly<Record<string, number>>>(),
  ZWSDfight: nothing<BattleEnd>(),
  getByZWSDNpc: (): Map<number, object> => new Map(),
  getZWSDConfigById: none<Readonly<Row<'zwsdCheckpointConfig'>>>(),
  getZWSDNpcConfigName: blank(),
  getZwSdCount: zero(),
  newZwSdFightView: none<object>(),
  startZWSDFight: nothing(),
  zwsdBuyTqCount: nothing(),
  zwsdGetCopyAward: blank(),
  WJSDfight: nothing<BattleEnd>(),
  getByWJSDNpc: (): Map<number, object> => new Map(),
  getWJSDConfig: none<Readonly<Row<'zwsdBossAwardConfig'>>>(),
  newWjSdFightView: none<object>(),
  openWJSDView: nothing(),
  getDressApplianceZWSD: zero(),
  setDressApplianceZWSD: nothing<[machineId: number]>(),
  getIsZWSD: no(),
  setIsZWSD: nothing<[isEditing: boolean]>(),
  getSkillBackZWSD: empty<object>(),
  getformSelectZWSD1: zero(),
  setformSelectZWSD: nothing<[formationId: number]>(),
  setformSelectZWSD1: nothing<[formationId: number]>(),
  getZwSdRed: no(),
};
