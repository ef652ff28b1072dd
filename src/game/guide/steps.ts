/** Where each guide points: at the first step whose target is in sight. So the last one to be tapped stands first. */
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { isPlaceOpen, type Place } from '../city/places.ts';
import { leadFeature } from '../lead/features.ts';
import { isTrialOpen, type TrialName } from '../secretrealm/hub/trials.ts';
import { GuideCMD as G } from './GuideCMD.ts';

/** The features to which some buildings lead, if the building alone doesn't tell whether they are open. */
const feature = { recruit: 1, arena: 2, mounts: 23 } as const;

/** The layers in which a step's target is searched. */
export const layer = { stage: 1, windows: 2, popUps: 3, bars: 4 } as const;

export interface Step {
  type: (typeof layer)[keyof typeof layer];
  /** The name of the target's node. */
  guideName: string;
  text: string;
  /** The step is only a part of the way to the button that the guide is about. */
  isWay?: true;
  /** The step only removes something in the way, such as a quiz. After it, the way begins anew. */
  clearsWay?: true;
  /** Whether the step's feature is open. Until then, the whole guide waits for its turn. */
  isOpen?: (() => boolean) | undefined;
  /** Whether the target takes taps. Until then, the hand hides. */
  isReady?: () => boolean;
}

/** The names of buttons that close a fight's result, or another pop-up. */
export const popUpEnds: readonly string[] = ['guideWin', 'guide055', 'smallPanelBack'];
/** The names of buttons that only lead back. */
export const judgeNameArr: readonly string[] = ['smallPanelBack', 'panelReturn', 'panelReturn1'];

const stepIn =
  (type: Step['type']) =>
  (guideName: string, text: string): Step => ({ type, guideName, text });
const onStage = stepIn(layer.stage);
const inWindow = stepIn(layer.windows);
const inPopUp = stepIn(layer.popUps);
const inBars = stepIn(layer.bars);

type Condition = () => boolean;
const isOpenAt = (place: Place) => () => isPlaceOpen(place);
const hasFeature = (id: number) => () => getInstance('OpenService').isCanOpen(id);

const way = (...steps: Step[]): Step[] => steps.map((step) => ({ ...step, isWay: true }));

/** The way to a button of the bottom bar, from wherever the player is. */
const fromBar = (name: string, text: string, isOpen?: Condition): Step[] =>
  way(
    inPopUp('guideWin', T.GUIDE_WON),
    inPopUp('guide055', T.GUIDE_CLOSE),
    inPopUp('smallPanelBack', T.GUIDE_CLOSE),
    inBars('panelReturn', T.GUIDE_BACK),
    { ...inBars(name, text), isOpen },
  );
const inCity = (building: string, text: string, isOpen?: Condition): Step[] => [
  ...way({ ...onStage(building, text), isOpen }),
  ...fromBar('cityBtn', T.GUIDE_TO_CITY),
];
const onRoad = (name: string, text: string, isOpen?: Condition): Step[] => [
  ...way({ ...onStage(name, text), isOpen }),
  ...fromBar('adventure', T.GUIDE_TO_ADVENTURE),
];
const onHero = (name: string, text: string): Step[] => [
  inWindow(name, text),
  ...way(inWindow('guideHero', T.GUIDE_PICK_HERO)),
  ...fromBar('guide006', T.GUIDE_TO_HEROES),
];
/** The way through the trial hub to a mode's door. The steps on the mode's own screens have to stand before these. */
const toTrial = (door: string, trial: TrialName): Step[] => [
  ...way({ ...inWindow(door, T.GUIDE_TRIAL), isOpen: () => isTrialOpen(trial) }),
  ...fromBar('guide026', T.GUIDE_TO_TRIALS, isOpenAt('trials')),
];

/** Closes the question that comes while the dispatch tickets are nearly full. */
const goOn = inPopUp('guide013', T.GUIDE_GO_ON);
const challenge: Step = {
  ...onStage('guide001', T.GUIDE_CHALLENGE),
  isOpen: () => getInstance('AdService').isCanChallenge(),
  isReady: () => getInstance('AdManager').t <= 0,
};
const watchedFight = () => getInstance('FightControl').getFightService();
/** The way to the next checkpoint's fight, past the quizzes and chests that come before it. */
const toFight = (toRoad: string = T.GUIDE_TO_ADVENTURE): Step[] => [
  inWindow('guide003', T.GUIDE_FIGHT),
  { ...inPopUp('guideAnswer', T.GUIDE_ANSWER), clearsWay: true },
  { ...inPopUp('guideChest', T.GUIDE_OPEN_CHEST), clearsWay: true },
  ...way(goOn, challenge),
  ...fromBar('adventure', toRoad),
];
const toArena = (): Step[] => [
  inWindow('guide025', T.GUIDE_FIGHT),
  onStage('guide024', T.GUIDE_RIVAL),
  inWindow('guide023', T.GUIDE_CHALLENGE),
  inWindow('guideArena', T.GUIDE_ARENA),
  ...inCity('guide022', T.GUIDE_CONTESTS, hasFeature(feature.arena)),
];
const toRealm = (): Step[] => fromBar('guide020', T.GUIDE_LEAD_REALM, hasFeature(leadFeature.realm));
const toClearance = (): Step[] => [inWindow('guideClearance', T.GUIDE_CLAIM), ...onRoad('guide004', T.GUIDE_CLEARANCE)];

export const stepLists = (): Record<number, Step[]> => ({
  [G.GUID1001]: [inWindow('guide010', T.GUIDE_ONE_KEY), ...toFight(T.GUIDE_FIRST_ROAD)],
  [G.GUID1002]: [inWindow('guide002', T.GUIDE_DEPLOY), ...toFight()],
  [G.GUID1003]: toFight(),
  [G.GUID1004]: onHero('guide008', T.GUIDE_LEVEL_UP),
  [G.GUID1005]: [goOn, inPopUp('guide017', T.GUIDE_INCOME), ...onRoad('guide016', T.GUIDE_CHEST)],
  [G.GUID1006]: [onStage('guideGoods', T.GUIDE_BUY), ...inCity('guide011', T.GUIDE_MERCHANT, isOpenAt('merchant'))],
  [G.GUID1007]: [
    inWindow('guide015', T.GUIDE_RECRUIT),
    ...inCity('guide014', T.GUIDE_ALTAR, hasFeature(feature.recruit)),
  ],
  [G.GUID1008]: toFight(),
  [G.GUID10090]: onHero('guide009', T.GUIDE_WEAR),
  [G.GUID10091]: toFight(),
  [G.GUID1010]: [inPopUp('guideTask', T.GUIDE_TASK_AWARD), ...onRoad('guide018', T.GUIDE_TASKS, isOpenAt('tasks'))],
  [G.GUID10110]: toRealm(),
  [G.GUID10111]: toRealm(),
  [G.GUID1012]: toArena(),
  [G.GUID1013]: [
    inPopUp('guide036', T.GUIDE_REALM_AWARD),
    inWindow('guide035', T.GUIDE_REALM_CHEST),
    inPopUp('guide034', T.GUIDE_ENTER_REALM),
    inWindow('guide033', T.GUIDE_REALM),
    ...toTrial('guide032', 'secretRealm'),
  ],
  [G.GUID10140]: [
    inWindow('guide003', T.GUIDE_FIGHT),
    inWindow('guide028', T.GUIDE_CHALLENGE),
    ...toTrial('guide027', 'dailyDungeons'),
  ],
  [G.GUID10141]: [
    inPopUp('guide037', T.GUIDE_FORGING),
    inWindow('guide030', T.GUIDE_FORGING),
    ...inCity('guide029', T.GUIDE_FORGE, isOpenAt('forge')),
  ],
  [G.GUID10150]: toClearance(),
  [G.GUID1017]: [onStage('guidSkill1', T.GUIDE_SKILL)],
  [G.GUID1018]: [
    inWindow('guide003', T.GUIDE_FIGHT),
    inWindow('guideTower', T.GUIDE_CHALLENGE),
    inWindow('guideGate', T.GUIDE_GATE),
    ...inCity('guide046', T.GUIDE_TOWER, isOpenAt('tower')),
  ],
  [G.GUID1020]: [inWindow('guide051', T.GUIDE_TRIAL), ...toTrial('guide050', 'stagedTrial')],
  [G.GUID10210]: toClearance(),
  [G.GUID10211]: [
    inWindow('guide054', T.GUIDE_SUMMON),
    ...inCity('guide053', T.GUIDE_SUMMONS, hasFeature(feature.mounts)),
  ],
  [G.GUID1022]: [
    inPopUp('guide061', T.GUIDE_STAFF),
    inPopUp('guide062', T.GUIDE_SEND),
    inWindow('guide060', T.GUIDE_MISSION),
    ...onRoad('guide059', T.GUIDE_DISPATCH, isOpenAt('dispatch')),
  ],
  [G.GUID1023]: inCity('guide065', T.GUIDE_SHRINE, isOpenAt('shrine')),
  [G.GUID1024]: [inWindow('guide067', T.GUIDE_CHALLENGE), ...toTrial('guide066', 'shura')],
  [G.GUID1025]: [inWindow('guide069', T.GUIDE_CHALLENGE), ...toTrial('guide068', 'serverBoss')],
  [G.GUID1026]: toTrial('guide070', 'purgatory'),
  [G.GUID1027]: [inWindow('guide072', T.GUIDE_TRIAL), ...toTrial('guide071', 'heroesTried')],
  [G.GUID1031]: [inWindow('guide076', T.GUIDE_BUY), ...inCity('guide075', T.GUIDE_CURIO_SHOP, isOpenAt('curioShop'))],
  [G.GUID1032]: toTrial('guide077', 'treasureDungeon'),
  [G.GUID1033]: toArena(),
  [G.GUID1034]: toArena(),
  [G.GUID1035]: [
    inWindow('guideGift', T.GUIDE_GIFT),
    inWindow('heroCard', T.GUIDE_FRIEND),
    ...fromBar('guide078', T.GUIDE_AFFINITY, isOpenAt('affinity')),
    // The affinity button hides while a window is open, so the player may have to close that first.
    ...way(inBars('panelReturn1', T.GUIDE_BACK)),
  ],
  [G.GUID10360]: [
    inWindow('guide081', T.GUIDE_PICK_PIECE),
    inWindow('guide083', T.GUIDE_RECYCLE),
    ...inCity('guide065', T.GUIDE_SHRINE, isOpenAt('shrine')),
  ],
  // The hero screen changes the words of the third step.
  [G.GUID10370]: [
    inPopUp('guide090', T.GUIDE_BREAK),
    inPopUp('smallPanelBack', T.GUIDE_CLOSE),
    ...onHero('guide008', T.GUIDE_LEVEL_UP),
  ],
  [G.GUID1038]: [{ ...onStage('AutoFight', T.GUIDE_AUTO), isReady: () => !watchedFight().getIsAuto() }],
});
