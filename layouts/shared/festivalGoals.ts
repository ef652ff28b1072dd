import { flatList, inset, picture, popup, type Scene } from '../kit/index.ts';

/** The steps of the festival, or its daily tasks, below a picture. */
export const festivalGoals = (title: string, backdrop: string): Scene =>
  popup({ title, w: 704 }, [
    picture(backdrop, { kind: 'boatRace', w: 632, h: 150 }),
    inset(flatList('x_list', { cell: 'Game2/ActivityDW/ActivityDWAwardItem', gap: 6, h: 560 }), { pad: 8 }),
  ]);
