/** What the screens of the sect tournament have in common. */
import {
  box,
  darkPlate,
  hbox,
  image,
  label,
  list,
  listGround,
  namePlate,
  on,
  type Part,
  type Place,
  panelGround,
  plateName,
  type Spot,
  text,
} from '../kit/index.ts';
import { guildBadge } from './guildBadge.ts';

/** The ground of these screens. Taller ones show more of its sky, so that the stage stays below the banners. */
export const tournamentGround = (): Part => panelGround('GuildYanWu/drillGround.jpg', 'sky');

const LIST = { w: 214, h: 190 } as const;

/** The chosen zone, and the list of all zones that unfolds below it: `new ZoneChoice(this)`. */
export const zoneChoice = (spot: Spot): Part =>
  box(
    '',
    [
      on(namePlate({ as: 'x_selectBtn', x: 0, y: 0, w: LIST.w, h: 44, touch: true }), [
        hbox('', [label('x_saiQuLab', '第12赛区', { style: 'heading', tone: 'title' }), text('▼', { size: 18 })], {
          gap: 8,
          centerX: 0,
          centerY: 0,
        }),
      ]),
      listGround({ as: 'x_saiQuImg', x: 0, y: 48, ...LIST, touch: true, hidden: true }),
      list('x_saiQuList', {
        cell: 'Game2/GuildYanWu/GuildYanWuList',
        gap: 4,
        x: 6,
        y: 54,
        w: LIST.w - 12,
        h: LIST.h - 12,
        hidden: true,
      }),
    ],
    { w: LIST.w, h: 44 + 4 + LIST.h, outside: 'the list unfolds over other things', ...spot },
  );

const RIM = 'it lies on the rim of the badge';

/** A guild among the best: `x_gBg`, `x_name` and `x_mingCi` with its place. */
export function rankedGuild(place: number, { w, ...spot }: Place & { w: number }): Part {
  const isBest = place <= 3;
  const width = Math.max(w + 24, isBest ? 148 : 128);
  const side = (width - w) / 2;
  const plate = isBest ? namePlate : darkPlate;
  const medal: Part = isBest
    ? image('', `PublicImage/img_rank_${place}.png`, { x: side - 12, y: -10, w: w * 0.4, outside: RIM })
    : text(String(place), { style: 'name', x: side - 4, y: -4, outside: RIM });
  return box(
    '',
    [
      guildBadge({
        field: `badge${place}`,
        w,
        x: side,
        y: 0,
        names: { ground: `x_gBg${place}`, mark: `x_name${place}` },
      }),
      medal,
      on(plate({ x: 0, y: Math.round(w * 1.12) + 2, w: width, h: 36 }), [
        plateName(`x_mingCi${place}`, '四海同心盟', { size: 18, top: 9, ...(!isBest && { left: 10, right: 10 }) }),
      ]),
    ],
    { w: width, h: Math.round(w * 1.12) + 38, ...spot },
  );
}
