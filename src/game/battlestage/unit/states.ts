import { isGiven } from '../../../core/parse.ts';
import type { FightBuffInfo } from '../../battle/core/FightBuffInfo.ts';
import type { MainBuff } from '../../battle/core/vocabulary.ts';

/** A buff as the player is told of it. */
export interface State {
  buff: MainBuff;
  stacks: number;
  /** The buff never counts down. */
  lasts: boolean;
}

/** The buffs with a sign and a description that these layers are made of, oldest first. */
export function statesOf(layers: readonly FightBuffInfo[]): State[] {
  const shown = layers.filter(({ mainBuff: { icon, text } }) => isGiven(icon) && isGiven(text));
  return [...new Set(shown.map(({ mainBuff }) => mainBuff))].map((buff) => {
    const { config } = shown.find(({ mainBuff }) => mainBuff === buff)!;
    return { buff, stacks: shown.filter((layer) => layer.config === config).length, lasts: !config.timeType };
  });
}
