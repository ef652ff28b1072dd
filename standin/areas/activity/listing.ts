/** How an area puts its announced activities behind an icon of their own. */
import type { Pictures, Rows } from '../../area.ts';
import { announce, type Run } from './runs.ts';

interface Entrance {
  /** Its row, and its place among the icons. */
  id: number;
  word: string;
  sign: string;
  /** 1: in the rows at the top, 2: in the column on the right. */
  column?: 1 | 2;
}

interface Listed extends Run {
  id: number;
  /** One of `ActivityCMD`. */
  type: number;
  /** Over its page. */
  name: string;
  /** On its tab. */
  word: string;
  sign: string;
}

/** The idle map has room for one row of icons above its lane. */
const OVER_THE_MAP = ['福利', '礼包', '首充', '签到', '七日', '限时'];
/** The column `checkpointId` of the icon with this word. */
export const checkpointOf = (word: string): number => Number(OVER_THE_MAP.includes(word));

export const titleOf = (activityId: number): string => `image/activity/title${activityId}.png`;
const tabOf = (activityId: number): string => `image/activity/tab${activityId}`;

/** Announces activities that stand behind an icon of `entrances.ts`, and gives their rows and pictures. */
export function announced(activities: readonly Listed[]): { rows: Rows; pictures: Pictures } {
  for (const activity of activities) announce(activity.id, activity);
  const rows: Rows = {
    activityShowIdConfig: activities.map(({ id }) => ({ id, activityId: String(id) })),
    activityConfig: activities.map(({ id, type, name }) => ({
      id,
      activityType: type,
      activityName: name,
      nameIcon: titleOf(id),
      icon: tabOf(id),
      poster: '0',
    })),
  };
  const pictures: Pictures = Object.fromEntries(
    activities.flatMap(({ id, name, word, sign }) => [
      [titleOf(id), { kind: 'lettering', word: name }] as const,
      [`${tabOf(id)}_1.png`, { kind: 'openPanelTab', word, sign }] as const,
      [`${tabOf(id)}_0.png`, { kind: 'closedPanelTab', word, sign }] as const,
    ]),
  );
  return { rows, pictures };
}

/** The same with icons of their own: `export const { rows, pictures } = listed(…)`. */
export function listed(...entrances: readonly (readonly [Entrance, ...Listed[]])[]): {
  rows: Rows;
  pictures: Pictures;
} {
  const { rows, pictures } = announced(entrances.flatMap(([, ...behind]) => behind));
  const iconOf = (entrance: number): string => `image/activity/entrance${entrance}.png`;
  const activityShowConfig = entrances.map(([{ id, word, column = 1 }, ...behind]) => ({
    id,
    type: column,
    site: id,
    image: iconOf(id),
    checkpointId: checkpointOf(word),
    conditionNum: '0',
    entranceId: behind.map((it) => it.id).join('#'),
  }));
  const icons = entrances.map(([{ id, word, sign }]) => [iconOf(id), { kind: 'activityIcon', word, sign }] as const);
  return { rows: { ...rows, activityShowConfig }, pictures: { ...pictures, ...Object.fromEntries(icons) } };
}
