/** Rows of the purgatory trials' awards: the title says for which levels or places. */
import { hbox, label, list, type Part, type Spot } from '../kit/index.ts';

const rest = { bold: true, ground: 'azure' } as const;

export const trialTitle = (what: string, before: string, which: string, after: string): Part =>
  hbox(
    'x_titleBox',
    [
      label('x_titleTxt1', what, { style: 'heading', tone: 'title', ground: 'azure' }),
      label('x_titleTxt2', before, rest),
      label('x_titleTxt3', which, rest),
      label('x_titleTxt4', after, rest),
    ],
    { x: 24, y: 12 },
  );

export const trialAwards = (spot: Spot): Part =>
  list('x_list', { cell: 'PublicIcon/PublicIconList', rows: 1, gap: 6, x: 20, y: 46, h: 94, scale: 0.9, ...spot });
