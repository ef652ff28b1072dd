/** The six daily dungeons, in the order in which they are shown. */
import { TxtContents as T } from '../../../core/texts.ts';

export const copyType = [
  { type: 1, name: T.JINBIFUBEN },
  { type: 2, name: T.HUNDANFUBEN },
  { type: 3, name: T.YINGXIONGFUBEN },
  { type: 4, name: T.FABAOFUBEN },
  { type: 6, name: T.ZUOQIFUBEN },
  { type: 5, name: T.SHENGUWFUBEN },
] as const;
export type DungeonKind = (typeof copyType)[number];

export const iconOf = (type: number): string => `DayCopy/DayCopyBtn${type - 1}.png`;
export const titleOf = (type: number): string => `DayCopy/DayCopyTitle${type - 1}.png`;
/** The icon of a grade, from 1 for the easiest to 5 for the nightmare. */
export const gradeIcon = (grade: number): string => `DayCopy/DayCopy1${grade}.png`;
