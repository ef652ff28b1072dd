/*
 * Describes the trial's line-up to the shared line-up editor: who may join, how healthy they are,
 * and where the record is read, stored and sent.
 */
import { clamp } from '../../../core/clamp.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { defenceLineup, mainGrid } from '../../../game/lineup/modes/owned.ts';
import { stagedCandidates } from '../../../game/lineup/modes/trials.ts';
import { stagedTrial } from './DunJiaService.ts';
import { TRIAL_TEAM } from './TrialTeam.ts';

/** The number by which the lead character's talismans know this line-up. */
export const TRIAL_TALISMANS = 5;

/**
 * Looked up anew on each call, so loading the module doesn't touch the service.
 */
const team = () => stagedTrial().team;

export const stagedLineup = defenceLineup(TRIAL_TEAM, {
  guardKey: TRIAL_TEAM,
  talismanKind: TRIAL_TALISMANS,
  title: () => T.QIMENDUNJIA,
  hasSupport: () => false,
  fallback: mainGrid,
  candidates: (heroes) => stagedCandidates(heroes.filter((hero) => !team().isFallen(hero))),
  // A share of full health: 150 of 200 gives 0.75, and 250 of 200 is held at 1.
  health: (hero) => clamp(team().getHp(hero) / hero.hp, 0, 1),
  record: () => team().deployModel,
  store: (record) => team().setDefenseMsg(record),
  send: (fields, store) => team().save(fields, store),
});
