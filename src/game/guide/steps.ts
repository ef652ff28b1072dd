/** Where each guide points. The first step whose target is in sight wins, so the deepest one stands first. */
import { TxtContents as T } from '../../core/texts.ts';
import { GuideCMD as G } from './GuideCMD.ts';

/** Below which node a step's target is looked for. */
export const layer = { stage: 1, windows: 2, popUps: 3, bars: 4 } as const;

export interface Step {
  type: (typeof layer)[keyof typeof layer];
  /** The name of the target's node. */
  guideName: string;
  text: string;
}

/** The names of buttons that close something. */
export const judgeNameArr: readonly string[] = ['smallPanelBack', 'panelReturn', 'panelReturn1'];

const stepIn =
  (type: Step['type']) =>
  (guideName: string, text: string): Step => ({ type, guideName, text });
const onStage = stepIn(layer.stage);
const inWindow = stepIn(layer.windows);
const inPopUp = stepIn(layer.popUps);
const inBars = stepIn(layer.bars);

/** From wherever the player is to a button of the bottom bar. */
const fromBar = (name: string, text: string): Step[] => [
  inPopUp('guideWin', T.GUIDE_WON),
  inPopUp('smallPanelBack', T.GUIDE_CLOSE),
  inBars('panelReturn', T.GUIDE_BACK),
  inBars(name, text),
];
const onRoad = (name: string, text: string, way: string = T.GUIDE_TO_ADVENTURE): Step[] => [
  onStage(name, text),
  ...fromBar('adventure', way),
];
const inCity = (building: string, text: string): Step[] => [
  onStage(building, text),
  ...fromBar('cityBtn', T.GUIDE_TO_CITY),
];
const onHero = (name: string, text: string): Step[] => [
  inWindow(name, text),
  inWindow('guideHero', T.GUIDE_PICK_HERO),
  ...fromBar('guide006', T.GUIDE_TO_HEROES),
];
/** Through the trial hub. What is to be tapped on the mode's own screens stands before these. */
const toTrial = (door: string): Step[] => [inWindow(door, T.GUIDE_TRIAL), ...fromBar('guide026', T.GUIDE_TO_TRIALS)];
const toFight = (way?: string): Step[] => [
  inWindow('guide003', T.GUIDE_FIGHT),
  ...onRoad('guide001', T.GUIDE_CHALLENGE, way),
];
const toArena = (): Step[] => [
  inWindow('guide025', T.GUIDE_FIGHT),
  onStage('guide024', T.GUIDE_RIVAL),
  inWindow('guide023', T.GUIDE_CHALLENGE),
  inWindow('guideArena', T.GUIDE_ARENA),
  ...inCity('guide022', T.GUIDE_CONTESTS),
];

const toClearance = (): Step[] => [inWindow('guideClearance', T.GUIDE_CLAIM), ...onRoad('guide004', T.GUIDE_CLEARANCE)];

export const stepLists = (): Record<number, Step[]> => ({
  [G.GUID1001]: [inWindow('guide010', T.GUIDE_ONE_KEY), ...toFight(T.GUIDE_FIRST_ROAD)],
  [G.GUID1002]: [inWindow('guide002', T.GUIDE_DEPLOY), ...toFight()],
  [G.GUID1003]: toFight(),
  [G.GUID1004]: onHero('guide008', T.GUIDE_LEVEL_UP),
  [G.GUID1005]: [inPopUp('guide017', T.GUIDE_INCOME), ...onRoad('guide016', T.GUIDE_CHEST)],
  [G.GUID1006]: [onStage('guideGoods', T.GUIDE_BUY), ...inCity('guide011', T.GUIDE_MERCHANT)],
  [G.GUID1007]: [inWindow('guide015', T.GUIDE_RECRUIT), ...inCity('guide014', T.GUIDE_ALTAR)],
  [G.GUID1008]: toFight(),
  [G.GUID10090]: onHero('guide009', T.GUIDE_WEAR),
  [G.GUID10091]: toFight(),
  [G.GUID1010]: [inPopUp('guideTask', T.GUIDE_TASK_AWARD), ...onRoad('guide018', T.GUIDE_TASKS)],
  [G.GUID10110]: fromBar('guide020', T.GUIDE_LEAD_REALM),
  [G.GUID10111]: fromBar('guide020', T.GUIDE_LEAD_REALM),
  [G.GUID1012]: toArena(),
  [G.GUID1013]: [
    inPopUp('guide036', T.GUIDE_REALM_AWARD),
    inWindow('guide035', T.GUIDE_REALM_CHEST),
    inPopUp('guide034', T.GUIDE_ENTER_REALM),
    inWindow('guide033', T.GUIDE_REALM),
    ...toTrial('guide032'),
  ],
  [G.GUID10140]: [inWindow('guide003', T.GUIDE_FIGHT), inWindow('guide028', T.GUIDE_CHALLENGE), ...toTrial('guide027')],
  [G.GUID10141]: [
    inPopUp('guide037', T.GUIDE_FORGING),
    inWindow('guide030', T.GUIDE_FORGING),
    ...inCity('guide029', T.GUIDE_FORGE),
  ],
  [G.GUID10150]: toClearance(),
  [G.GUID1017]: [onStage('guidSkill1', T.GUIDE_SKILL)],
  [G.GUID1018]: [
    inWindow('guide003', T.GUIDE_FIGHT),
    inWindow('guideTower', T.GUIDE_CHALLENGE),
    inWindow('guideGate', T.GUIDE_GATE),
    ...inCity('guide046', T.GUIDE_TOWER),
  ],
  [G.GUID1020]: [inWindow('guide051', T.GUIDE_TRIAL), ...toTrial('guide050')],
  [G.GUID10210]: toClearance(),
  [G.GUID10211]: [inWindow('guide054', T.GUIDE_SUMMON), ...inCity('guide053', T.GUIDE_SUMMONS)],
  [G.GUID1022]: [
    inPopUp('guide061', T.GUIDE_STAFF),
    inPopUp('guide062', T.GUIDE_SEND),
    inWindow('guide060', T.GUIDE_MISSION),
    ...onRoad('guide059', T.GUIDE_DISPATCH),
  ],
  [G.GUID1023]: inCity('guide065', T.GUIDE_SHRINE),
  [G.GUID1024]: [inWindow('guide067', T.GUIDE_CHALLENGE), ...toTrial('guide066')],
  [G.GUID1025]: [inWindow('guide069', T.GUIDE_CHALLENGE), ...toTrial('guide068')],
  [G.GUID1026]: toTrial('guide070'),
  [G.GUID1027]: [inWindow('guide072', T.GUIDE_TRIAL), ...toTrial('guide071')],
  [G.GUID1031]: [inWindow('guide076', T.GUIDE_BUY), ...inCity('guide075', T.GUIDE_CURIO_SHOP)],
  [G.GUID1032]: toTrial('guide077'),
  [G.GUID1033]: toArena(),
  [G.GUID1034]: toArena(),
  [G.GUID1035]: [
    inWindow('guideGift', T.GUIDE_GIFT),
    inWindow('heroCard', T.GUIDE_FRIEND),
    ...fromBar('guide078', T.GUIDE_AFFINITY),
  ],
  [G.GUID10360]: [
    inWindow('guide081', T.GUIDE_PICK_PIECE),
    inWindow('guide083', T.GUIDE_RECYCLE),
    ...inCity('guide065', T.GUIDE_SHRINE),
  ],
  // The hero screen rewords the third step.
  [G.GUID10370]: [
    inPopUp('guide090', T.GUIDE_BREAK),
    inPopUp('smallPanelBack', T.GUIDE_CLOSE),
    ...onHero('guide008', T.GUIDE_LEVEL_UP),
  ],
  [G.GUID1038]: [onStage('AutoFight', T.GUIDE_AUTO)],
});
