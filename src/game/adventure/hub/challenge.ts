/** The challenge button with its countdown, and the switch of auto mode. */
import { format } from '../../../core/numberFormats.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { checkpointKind, IN_CHAPTER, isBoss } from '../checkpoints.ts';
import type { Hub } from './nodes.ts';

/** The way of the hand's middle from the challenge button to its place beside the chest. */
const HAND = { from: 300, to: 96, ms: 200 } as const;

/** 02:05; hours are left out. */
export const getTime = (seconds: number): string => `${format(Math.floor(seconds / 60) % 60)}:${format(seconds % 60)}`;

/**
 * The threshold itself counts: with a threshold of 20, having cleared 20 opens auto mode and 19
 * does not.
 */
const isAutoOpen = (): boolean =>
  getInstance('AdService').getCleared() >= getInstance('AdService').auto_fight_checkpoint;

/**
 * The cases run from the strongest to the weakest. A running fight hides everything else, and a
 * missing row has to be ruled out before `row.lv` and `row.type` are read. Only a row that can be
 * challenged gets as far as the words for its kind.
 */
function challengeWords(): string {
  const service = getInstance('AdService');
  const row = service.getConfigByLv();
  if (getInstance('AdManager').isFighting()) return T.AD_FIGHTING;
  if (!row) return T.AD_ALL_CLEARED;
  if (!service.isCanChallenge()) return fillIn(T.AD_NEEDS_LEVEL, [row.lv]);
  if (row.type === checkpointKind.quiz) return T.AD_MEET_QUIZ;
  if (row.type === checkpointKind.chest) return T.AD_MEET_CHEST;
  return isBoss(row) ? T.AD_CHALLENGE_BOSS : T.AD_CHALLENGE;
}

function autoWords(): string {
  const { isAuto, autoT } = getInstance('AdService');
  // The lock is checked before the switch, so a closed auto mode reads as locked whatever `isAuto`
  // holds.
  if (!isAutoOpen()) return T.WEIKAIQI;
  if (!isAuto) return T.AD_AUTO_OFF;
  // A negative `autoT` means that no countdown is running; from 0 up it is shown as seconds.
  return autoT < 0 ? T.AD_AUTO_ON : fillIn(T.AD_AUTO_SECONDS, [autoT]);
}

export function showChallenge(hub: Hub): void {
  const service = getInstance('AdService');
  const manager = getInstance('AdManager');
  // The countdown is ignored while a fight runs, since the label then speaks of the fight.
  const isWaiting = manager.t > 0 && !manager.isFighting();
  hub.x_challengeBtn.label = challengeWords();
  paintButton(hub.x_challengeBtn, service.isCanChallenge() && !isWaiting ? 'yellow' : 'grey');
  hub.x_chaFloor.visible = isWaiting && service.isCanChallenge();
  hub.x_chaLab.text = getTime(manager.t);
  // With no row left nothing holds the player back, so advice needs both a next checkpoint and a
  // failed check.
  showAdvice(hub, service.getConfigByLv() !== null && !service.isCanChallenge());
  hub.x_autoTick.visible = service.isAuto;
  hub.x_autoLab.text = autoWords();
}

/** Advises quick idles, and leads the player's eye from the challenge button to the chest. */
function showAdvice({ x_handImg: bubble, x_hand: hand }: Hub, isStuck: boolean): void {
  // This has to read the bubble before the next line sets it. The hand then slides only when the
  // advice first appears, and repeated calls with the same state do not start it again.
  if (isStuck && !bubble.visible) TweenManager.get(hand).to({ x: HAND.from }).to({ x: HAND.to }, HAND.ms);
  bubble.visible = isStuck;
  // A forced guide hides the hand but leaves the bubble.
  hand.visible = isStuck && !getInstance('PlotGuideService').getGuidForce();
}

/** In the first chapter a light calls for the next challenge. */
export function callsForChallenge(): boolean {
  const { level } = getInstance('AdService');
  const { isClick, t } = getInstance('AdManager');
  return level >= 1 && level <= IN_CHAPTER && !isClick && t <= 0 && !getInstance('PlotGuideService').getGuidForce();
}

export function switchAuto(): void {
  const service = getInstance('AdService');
  // Switching off needs no check. Switching on is refused with a tip, first for the lock and then,
  // in the same words as the button bears, for a checkpoint that cannot be challenged.
  if (service.isAuto) service.setAuto(false);
  else if (!isAutoOpen()) {
    TipsControl.show(fillIn(T.AD_AUTO_LOCKED, [Table.get('checkpointConfig', service.auto_fight_checkpoint)?.name]));
  } else if (service.isCanChallenge()) service.setAuto(true);
  else TipsControl.show(challengeWords());
}
