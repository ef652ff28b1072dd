/** The rows of `gameConfig`, by key. */
import { getInstance } from './registry.ts';

/** Empty when the table lacks it. */
export const textSetting = (key: string): string => getInstance('GameConfigControl').getVal(key);

/** 0 when the table lacks it. */
export const numberSetting = (key: string): number => getInstance('GameConfigControl').getValToNum(key);
