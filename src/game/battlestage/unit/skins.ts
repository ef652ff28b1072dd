/** What skins and transformations put in the place of a unit's figure and effects. */

import { isGiven } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import { skinInfo } from '../../../core/tableFixes.ts';
import type { Actor } from '../../battle/core/FightActor.ts';
import type { FightBuffInfo } from '../../battle/core/FightBuffInfo.ts';
import { groupsIn } from '../../battle/core/Rulebook.ts';
import { BuffType } from '../../battle/core/vocabulary.ts';

/** Types of buffs whose `changeAction` names something else than a figure. */
const NO_FIGURE: readonly number[] = [BuffType.summon, BuffType.illusion, BuffType.castSkill];

/** The skeleton of an actor who bears these layers: the newest transformation holds. */
export function modelOf(actor: Actor, layers: readonly FightBuffInfo[]): string {
  const change = layers.findLast(({ type, config }) => isGiven(config.changeAction) && !NO_FIGURE.includes(type));
  return change ? getSkinInfo(change.self, change.config.changeAction) : actor.data.action;
}

function getSkinInfo({ data: { skin } }: Actor, model: string): string {
  return (skin && skinInfo.get(skin.id)?.find(([own]) => own === model)?.[1]) || model;
}

/** The effect that an actor shows for `effectId` while it looks like `model`. */
export function getChangeActionEffectId({ data }: Actor, model: string, effectId: number): number {
  const isTransformed = model !== data.action;
  if (!isTransformed && !data.skin) return effectId;
  const rows = Table.getAll('skinSkillConfig');
  const ofModel = rows.filter(({ changeAction }) => changeAction === model);
  const ofSkin = rows.filter(({ skinId, changeAction }) => skinId === data.skin?.id && !isGiven(changeAction));
  const pairs = [...ofModel, ...ofSkin].flatMap((row) => groupsIn(row.effectId));
  return pairs.find(([own]) => own === effectId)?.[1] ?? effectId;
}
