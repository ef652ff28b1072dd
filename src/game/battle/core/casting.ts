/** Casting by the rules of units or of leads, whichever the actor is. */
import type { Actor } from './FightActor.ts';
import * as leads from './leadCasting.ts';
import * as units from './unitCasting.ts';
import type { Skill } from './vocabulary.ts';

export const action = (actor: Actor, pick: Skill | undefined): boolean =>
  actor.isLead ? leads.action(actor, pick) : units.action(actor, pick);

export const showByCastType = (actor: Actor, cast: number): boolean =>
  actor.isLead ? leads.showByCastType(actor, cast) : units.showByCastType(actor, cast);
