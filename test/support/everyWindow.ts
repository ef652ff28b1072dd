/** The windows of all features at once, for tests that compare what they show. */
import { classOf, getInstance } from '../../src/core/registry.ts';
import { Image } from '../../src/engine/Image.ts';
import type { Node } from '../../src/engine/Node.ts';
import { TextInput } from '../../src/engine/TextInput.ts';
import { ActivityService } from '../../src/game/activity/ActivityService.ts';
import { hasRed } from '../../src/ui/activity/standFor.ts';
import { type BaseControl, hasRedDot } from '../../src/ui/BaseControl.ts';
import type { ControlName } from '../../src/ui/offers.ts';
import { BaseSmallPanel } from '../../src/ui/views/BaseSmallPanel.ts';
import type { BaseView } from '../../src/ui/views/BaseView.ts';
import { DB } from '../../src/ui/widgets/DB.ts';
import { allControls, closeAnyView, openAnyView } from './anyView.ts';
import type { Game } from './enterGame.ts';
import { shownNodes, shownTexts, spotOf, textOf, topPopUp } from './finder.ts';
import { declared } from './registered.ts';

const OFFER = /^(一键|快速)?(领取|免费|签到|扫荡|购买|赠送|点赞|膜拜|刷新|分享|游历|历练|执行|报名).{0,4}$/;
const MOST_TAPS = 3;
const CLOCK = /\d+:\d\d(:\d\d)?|(\d+(天|小时|分钟|分|秒|时))+|\d+秒/g;

const LEFT_OUT = [
  // At midnight the staged trial makes way for the trial hub.
  'DunJia',
  // Not windows.
  ...['MainCityUi', 'AdPanelUi', 'FightUi', 'NavStuffBar'],
  // These show rivals drawn by chance, or what others write.
  ...['ArenaFightPanel', 'LDLTFightPanel', 'ChatUI', 'SecretAIFightUi'],
  // A hero has to be chosen before this window opens.
  'FavorabilityGive',
];

/** Whether the player can reach a feature's window: that of an activity only while one of its runs is open. */
const isOffered = (control: BaseControl): boolean =>
  !(control instanceof ActivityService) || control.openIds().length > 0;

/** Whether a feature has a red dot. For an activity, each of its open runs counts, and not only the one on view. */
const isRed = (control: BaseControl): boolean =>
  control instanceof ActivityService
    ? control.openIds().some((id) => hasRed({ control: control.constructor.name as ControlName }, id))
    : hasRedDot(control);

/** The unlocked features with a window, or only those whose views have names that match. */
const unlockedControls = (names = /./) =>
  allControls(declared).filter(
    (it) => names.test(it.uiView) && !LEFT_OUT.includes(it.uiView) && it.isCanOpen() && isOffered(it),
  );

const NEVER_TWICE_THE_SAME = [
  // The seven-day targets open on the first day, and later on the present one.
  'TargetSevenDayUi',
  // The cross-server ladder shows other rivals each time.
  'KfSportsUi',
  // Outside the battle's hours, the map makes way for another window when it comes back.
  'GuildBattleFight',
];

/**
 * The names of all views, in parts of about the same size: a test that walks through all of them is short for each.
 * `OwnHeroStory` shows the hero who was chosen in a window with an H.
 */
export const PARTS = [/^[A-KO]/, /^[L-NP-Z]/];

/** The features whose windows fill the screen, without `leftOut`. Pop-ups would close when another window opens. */
export const unlockedWindows = (leftOut: string, names: RegExp) =>
  unlockedControls(names).filter(
    ({ uiView }) =>
      ![...NEVER_TWICE_THE_SAME, leftOut].includes(uiView) && !(classOf(uiView).prototype instanceof BaseSmallPanel),
  );

async function tapFirst(game: Game, words: RegExp, within: Node): Promise<boolean> {
  const [spot] = shownNodes(within).flatMap(
    (node) => (words.test(textOf(node).replace(/\s/g, '')) && spotOf(node)) || [],
  );
  if (spot) await game.tapAt(spot.x, spot.y);
  return spot !== undefined;
}

/** Opens one window after the other, and taps buttons there that claim, sweep or buy. */
export async function takeWhatIsOffered(game: Game, names = /./): Promise<void> {
  for (const control of unlockedControls(names)) {
    const view = openAnyView(control.uiView, control);
    await game.settle();
    for (let taps = 0; taps < MOST_TAPS && (await tapFirst(game, OFFER, view)); taps++) {
      await game.passTime(300);
      const question = topPopUp();
      if (question && question !== view) await tapFirst(game, /^(确定|购买)$/, question);
      while (topPopUp() && topPopUp() !== view) await game.closePopUp();
    }
    closeAnyView(view);
    getInstance('PanelControl').removeAll();
  }
}

export async function openEveryWindow(game: Game, names = /./) {
  const views = unlockedControls(names).map((control) => openAnyView(control.uiView, control));
  await game.passTime(2000);
  return {
    views,
    close: () => {
      for (const view of views) closeAnyView(view);
    },
  };
}

/** The number in the paths of pictures that take turns, as flickering lights. */
const FRAME = /(Totem\/Effect\/\w+)\/\d+\.png$/;

export const wordsOf = (node: Node): string => textOf(node).replace(CLOCK, '(clock)');

function signOf(node: Node): string {
  const words = wordsOf(node);
  if (node instanceof TextInput) return words && `(typed) ${words}`;
  if (node instanceof Image)
    return node.skin && `${words}${node.skin.replace(FRAME, '$1')}${node.gray ? ' (grey)' : ''}`;
  return node instanceof DB ? node.loadSource : words;
}
/** The texts, pictures and figures that a view shows. */
export const signsOf = (view: Node): string[] => shownNodes(view).map(signOf).filter(Boolean);

/** What each window shows, by its name. */
export type Sights = Map<string, string[]>;

/** Adds what a feature's open window shows, once replies have come and its opening animation is over. */
export async function addSight(sights: Sights, game: Game, control: BaseControl): Promise<void> {
  await game.passTime(1000);
  sights.set(control.constructor.name, control.view ? signsOf(control.view) : []);
}

export function lookAt({ views }: { views: readonly BaseView[] }): Sights {
  const sights: Sights = new Map(views.map((view) => [view.constructor.name, signsOf(view)]));
  sights.set('the city', shownTexts(getInstance('ViewControl').mainNode));
  return sights.set(
    'red dots',
    allControls(declared)
      .filter(isRed)
      .map((it) => it.constructor.name),
  );
}

/** What is left of the signs when each of the others is taken out once. */
export function without<Sign>(signs: readonly Sign[], others: readonly Sign[]): Sign[] {
  const rest = [...signs];
  for (const other of others) if (rest.includes(other)) rest.splice(rest.indexOf(other), 1);
  return rest;
}

/** A line for each window that differs. */
export function changesBetween(shown: Sights, right: Sights): string[] {
  return [...new Set([...shown.keys(), ...right.keys()])].flatMap((name) => {
    const [one, other] = [shown.get(name) ?? [], right.get(name) ?? []];
    const [wrong, missing] = [without(one, other), without(other, one)].map((it) => it.join(' | ').slice(0, 300));
    return wrong || missing ? `${name} shows [${wrong}] in place of [${missing}]` : [];
  });
}
