/** How an area puts its pages behind an icon of `entrances.ts`. */
import type { Pictures, Rows } from '../../area.ts';
import { announce, type Run } from './runs.ts';

interface Look {
  /** The title over the page. */
  name: string;
  /** The word on the page's tab. */
  word: string;
  sign: string;
}

interface Announced extends Run, Look {
  /** From `ids.ts`. */
  id: number;
  /** One of `ActivityCMD`. */
  type: number;
  /** The page whose sub-tab it is. */
  inside?: number;
}

/** The ids of the sub-tabs of each page, by the page's id, which may be among them. */
const groups = new Map<number, number[]>();

/** In each row the page itself comes before its sub-tabs, also if their area was loaded earlier. */
export const groupRows = (): { id: number; activityId: string }[] =>
  [...groups].map(([id, members]) => ({ id, activityId: [id, ...members.filter((it) => it !== id)].join('#') }));

/** Built-in pages, pop-ups or sub-tabs, by their `ActivityCMD`; `inside` is the page whose sub-tabs they are. */
export function builtIn(ids: readonly number[], inside?: number): void {
  for (const id of ids) groups.set(inside ?? id, [...(groups.get(inside ?? id) ?? []), id]);
}

/** The pictures of a page, by the names that `offerActivityPage` gives them. */
export const pagePictures = (tab: string, title: string, { name, word, sign }: Look): Pictures => ({
  [title]: { kind: 'pageTitle', word: name },
  [`${tab}_1.png`]: { kind: 'openPanelTab', word, sign },
  [`${tab}_0.png`]: { kind: 'closedPanelTab', word, sign },
});

export const titleOf = (activityId: number): string => `image/activity/title${activityId}.png`;
const tabOf = (activityId: number): string => `image/activity/tab${activityId}`;

/** Announces activities: `export const { rows, pictures } = announced([…])`. All of them get the fields of `common`. */
export function announced(activities: readonly Announced[], common: Run = {}): { rows: Rows; pictures: Pictures } {
  for (const activity of activities) {
    announce(activity.id, { ...common, ...activity });
    builtIn([activity.id], activity.inside);
  }
  return {
    rows: {
      activityConfig: activities.map(({ id, type, name }) => ({
        id,
        activityType: type,
        activityName: name,
        nameIcon: titleOf(id),
        icon: tabOf(id),
        poster: '0',
      })),
    },
    pictures: Object.assign({}, ...activities.map((it) => pagePictures(tabOf(it.id), titleOf(it.id), it))),
  };
}
