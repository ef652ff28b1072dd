/*
 * Ties each main view's number to the control that shows it and the music that plays with it, so
 * that callers pass only the number.
 */
import { getGameObj } from '../core/registry.ts';
import type { BaseControl } from './BaseControl.ts';
import { Sound } from './Sound.ts';

/** What can fill the screen below all windows. */
const mainViews = {
  1: { control: 'FightControl', music: Sound.BGM_FIGHT },
  2: { control: 'AdPanelControl', music: Sound.BGM_AD },
  3: { control: 'MainCityControl', music: Sound.BGM },
} as const;
export type MainView = keyof typeof mainViews;

export const BATTLE = 1;
export const ADVENTURE = 2;
export const CITY = 3;

/**
 * 0 is let in for no main view; the table has no row for it.
 */
export const mainViewControl = (type: MainView | 0): BaseControl | undefined =>
  type === 0 ? undefined : (getGameObj(mainViews[type].control as string) as BaseControl | undefined);

export const playMainMusic = (type: MainView): void => Sound.playBGM(mainViews[type].music);
