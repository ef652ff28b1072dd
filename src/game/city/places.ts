import { TxtCoreContents } from '../../core/frameTexts.ts';
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { ControlName } from '../../ui/offers.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { SelfOpenId } from './SelfOpenId.ts';

/** The skip id that leads to where ingots are sold. */
export const TO_INGOTS = 15;
export const currency = { ingot: 1, copper: 2 } as const;

/**
 * Where the city and its bars lead, with the feature that opens each place; 0: open from the start. Of several features
 * one is enough, and while none is open the player reads what the first one needs.
 */
export const places = {
  recruit: 0,
  curioShop: 25,
  contests: [2, 35, 28, 54], // Arena, championship, ranked league, cross-server arena.
  forge: 18,
  tower: 4,
  shrine: 27,
  summons: [37, 23, 38, 41, 58], // Talismans, mounts, relics, children, war souls.
  merchant: 3,

  guildBattle: 36,
  peakArena: 15,
  championship: 35,
  thronePeak: 73,
  sectTournament: 71,
  teamChampionship: 75,

  heroes: 0,
  lead: 0,
  adventure: 0,
  trials: 6,
  guild: 0,
  chat: 0,
  mail: 0,
  bag: 0,
  settings: 0,
  offering: 0,
  friends: 24,
  ranks: 26,
  marriage: 13,
  affinity: 69,
  assistant: 288,
  retrieval: 17,
  dispatch: 22,
  tasks: 21,
  onlineRewards: 0,

  mounts: 10,
  talismans: 9,
  relics: 12,
  children: 45,
  warSouls: 52,
  machines: 76,
  totems: SelfOpenId.TTZL,
  codex: 65,
  godOfWar: 46,
} as const;
export type Place = keyof typeof places;

interface Way {
  open(): void;
  /** Whether something waits for the player there. */
  hasRed(): boolean;
}
const ways = new Map<Place, Way>();

/** Enters a place, in its area's `start.ts`: `leadTo('bag', () => getInstance('PackService').intoPackView())`. */
export function leadTo(place: Place, open: () => void, hasRed: () => boolean = () => false): void {
  ways.set(place, { open, hasRed });
}

export function isPlaceOpen(place: Place, isTip = false): boolean {
  const features = getInstance('OpenService');
  const [first = 0, ...others] = [places[place]].flat();
  return others.some((id) => features.isCanOpen(id)) || features.isCanOpen(first, isTip);
}

/** Tells the player that a place is closed. It may belong to the second package, which is still loading. */
export const sayClosed = (): void => TipsControl.show(T.PLACE_CLOSED);

/** Takes the player to a place, or tells him what is missing. */
export function goTo(place: Place): void {
  if (!isPlaceOpen(place, true)) return;
  const way = ways.get(place);
  if (way) way.open();
  else sayClosed();
}

export const isWaitingAt = (place: Place): boolean => isPlaceOpen(place) && (ways.get(place)?.hasRed() ?? false);

/** Opens the page of an activity, if it is running. */
export function openActivity(activityId: number): void {
  const activities = getInstance('ActivityControl');
  if (activities.getModelByActiviId(activityId)) activities.openByAcitvityId(activityId);
  else TipsControl.show(TxtCoreContents.HUODONGWEIKAIQI);
}

/** Opens the page behind a feature's own button: as an activity if it is one at present, or else as a window. */
export function openPage(activityId: number, control: ControlName): void {
  const activities = getInstance('ActivityControl');
  if (activities.getModelByActiviId(activityId)) activities.openByAcitvityId(activityId);
  else getInstance('ViewControl').addPanel(control, undefined as never);
}

/** Opens the first activity of a type that is running. */
export function openFirstOf(activityType: number): void {
  openActivity(getInstance('AllActivityService').getMsgByAcitvityType(activityType)?.activityId ?? 0);
}
