/**
 * The cells of the contest hub. Each contest enters itself in its area's `start.ts`. Until it does, its cell is locked:
 *
 *     enterContest('teamArena', { open: () => goTo(…), hasRed: () => …, events: [MsgCMD.TEAMARENA_AWARD] });
 */
import { MsgCMD } from '../../../core/events.ts';
import { type EventId, Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime } from '../../../core/timeFormats.ts';
import type { ControlName } from '../../../ui/offers.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { Told } from '../../common/Told.ts';

/** For each contest, the number in its pictures' names, the feature that unlocks it (0: only `lock`) and its fights. */
const cells = {
  arena: { id: 1, feature: 2, fightType: FightCMD.ARENA, guidName: 'guideArena' },
  championship: { id: 2, feature: 35, fightType: FightCMD.ZHENGBASAI_FIGHT },
  peakArena: { id: 3, feature: 15, fightType: FightCMD.DAINFENGJINGJI },
  league: { id: 4, feature: 28, fightType: FightCMD.PAI_WEI_LIAN_SAI },
  cityWar: { id: 5, feature: 47, fightType: FightCMD.DEFENSE_FIGHT },
  crossArena: { id: 6, feature: 54, fightType: FightCMD.KUAFUJINGJI },
  teamArena: { id: 7, feature: 0, fightType: FightCMD.TEAMARENA },
  throneWar: { id: 8, feature: 53, fightType: FightCMD.WANGZUOZHENGBA },
  officialPosts: { id: 9, feature: 64, fightType: FightCMD.OFFICEPOST },
  thronePeak: { id: 10, feature: 73, fightType: FightCMD.THRONEPEAKRECORD },
  teamChampionship: { id: 11, feature: 75, fightType: FightCMD.TEAMZBSRECORD },
  imperialCity: { id: 12, feature: 0, fightType: FightCMD.HUANGCHENGZHENGBA },
  sixRings: { id: 13, feature: 0, fightType: FightCMD.LIUDAOLEITAI },
} as const;

export type ContestName = keyof typeof cells;

export interface Contest {
  open(): void;
  /** The line below the contest's title. It is called once a second. */
  status?(): string;
  /** The state that the line and the red dot need. The hub asks for it, in case the login's hasn't come yet. */
  told?(): Told;
  hasRed?(): boolean;
  /** The events after which the hub draws the red dot and the mark anew. */
  events?: readonly EventId[];
  /** The picture in the cell's corner, such as the city war's for a free garrison; "" for none. */
  mark?(): string;
  /** Words for what the contest needs beside its feature; "" if it is open. */
  lock?(): string;
}

export interface ContestCell {
  id: number;
  fightType: number;
  /** The name by which the guide finds the cell. */
  guidName?: string;
  /** Why the contest is closed; "" if it is open. */
  openLab: string;
  /** Undefined if the contest is closed. */
  contest: Contest | undefined;
}

const entered = new Map<string, Contest>();

export function enterContest(name: ContestName, contest: Contest): void {
  if (entered.has(name)) throw new Error(`The contest ${name} has its cell already`);
  entered.set(name, contest);
}

export const contestEvents = (): EventId[] => [...new Set([...entered.values()].flatMap((it) => it.events ?? []))];

/** All contests, the open ones first. */
export function contestCells(): ContestCell[] {
  const all = Object.entries(cells).map(([name, cell]) => {
    const contest = entered.get(name);
    const openLab =
      getInstance('OpenService').isCanOpenText(cell.feature) || (contest ? (contest.lock?.() ?? '') : T.WEIKAIQI);
    return { ...cell, openLab, contest: openLab ? undefined : contest };
  });
  return all.sort((a, b) => Number(!a.contest) - Number(!b.contest));
}

/** Opens a contest's window so that its back button leads to the hub. */
export function openFromHub(control: ControlName): void {
  for (const it of ['ChallengeControl', control] as const) getInstance('ViewControl').addPanel(it);
}

/** The line of a contest with a season: how long until it begins, then until it ends. */
export function seasonStatus({ start, end }: Readonly<Record<'start' | 'end', number>>): string {
  const now = TimeUtil.now();
  if (start > now) return `${T.KAIQIDAOJISHI}:${activityTime(start - now)}`;
  return end > now ? `${T.WZDFS_LAB16}:${activityTime(end - now)}` : '';
}

/** To be called when a contest's red dot may have changed: the city, the hub and the tabs draw theirs anew. */
export function contestDotsChanged(): void {
  getInstance('PanelControl').refreshRed();
  Message.send(MsgCMD.ARENA_SHOP_RED);
}
