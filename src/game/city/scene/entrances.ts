import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { getInstance } from '../../../core/registry.ts';
import { isWaitingAt, type Place } from '../places.ts';

type Field = keyof Scenes['MainCity/MainCity'];

interface Entrance {
  button: Field;
  /** The light that turns behind it. */
  halo: Field;
  red: Field;
  place: Place;
  /** Its picture while the contest wants attention; otherwise none. */
  picture(): string;
}

const whileWaiting = (place: Place, button: string) => (): string =>
  isWaitingAt(place) ? `MainCity/${button}.png` : '';

/** Contests that show in the city only while something waits there. The team championship has rules of its own. */
export const entrances: readonly Entrance[] = [
  {
    button: 'x_buttleBtn',
    halo: 'x_buttleBtnQuan',
    red: 'x_buttleBtnRed',
    place: 'guildBattle',
    picture: () => getInstance('GuildBattleService').getBtnSkin(),
  },
  {
    button: 'x_droiyanBtn',
    halo: 'x_droiyanBtnQuan',
    red: 'x_droiyanRed',
    place: 'peakArena',
    picture: whileWaiting('peakArena', 'x_droiyanBtn'),
  },
  {
    button: 'x_zhengbaBtn',
    halo: 'x_zhengbaBtnQuan',
    red: 'x_zhengbaRed',
    place: 'championship',
    picture: whileWaiting('championship', 'x_zhengbaBtn'),
  },
  {
    button: 'x_thPeBtn',
    halo: 'x_thPeBtnQuan',
    red: 'x_thPeBtnRed',
    place: 'thronePeak',
    picture: whileWaiting('thronePeak', 'x_thPeBtn'),
  },
  {
    button: 'x_guildZBS',
    halo: 'x_guildZBSQuan',
    red: 'x_guildZBSRed',
    place: 'sectTournament',
    picture: () => getInstance('GuildYanWuService').getGZBSBtnSkin(),
  },
];
