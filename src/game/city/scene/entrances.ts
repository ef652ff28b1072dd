import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { getInstance } from '../../../core/registry.ts';
import type { Image } from '../../../engine/Image.ts';
import { isWaitingAt, type Place } from '../places.ts';

type Nodes = Scenes['MainCity/MainCity'];
type Field = { [K in keyof Nodes]: Nodes[K] extends Image ? K : never }[keyof Nodes];

interface Entrance {
  button: Field;
  /** The light that turns behind the button. */
  halo: Field;
  red: Field;
  /** Field of the city that says whether the feature is open. */
  flag: string;
  place: Place;
  /** The button's picture; "" while the button doesn't show. */
  picture(): string;
  /** Whether a button with that picture has a red dot and a light. Without this function, it always has. */
  calls?(picture: string): boolean;
}

const whileWaiting = (place: Place, button: string) => (): string =>
  isWaitingAt(place) ? `MainCity/${button}.png` : '';

/** The picture while bets on the teams are open and the player has made none. */
const TEAM_BETS = 'MainCity/mianteamZBSImg.png';

export const teamChampionship = {
  button: 'x_teamZBS',
  halo: 'x_teamZBSQuan',
  red: 'x_teamZBSRed',
  flag: 'teamZbsOpen',
  place: 'teamChampionship',
  picture: () => getInstance('PublicGame2Fun').getTeamZBSBtnSkin(),
  calls: (picture) => picture === TEAM_BETS,
} as const satisfies Entrance;

/** The contests whose buttons show in the city while there is something to do. */
export const entrances = [
  {
    button: 'x_buttleBtn',
    halo: 'x_buttleBtnQuan',
    red: 'x_buttleBtnRed',
    flag: 'buttleOpen',
    place: 'guildBattle',
    picture: () => getInstance('GuildBattleService').getBtnSkin(),
  },
  {
    button: 'x_droiyanBtn',
    halo: 'x_droiyanBtnQuan',
    red: 'x_droiyanRed',
    flag: 'droiyanOpen',
    place: 'peakArena',
    picture: whileWaiting('peakArena', 'x_droiyanBtn'),
  },
  {
    button: 'x_zhengbaBtn',
    halo: 'x_zhengbaBtnQuan',
    red: 'x_zhengbaRed',
    flag: 'zhengbaOpen',
    place: 'championship',
    picture: whileWaiting('championship', 'x_zhengbaBtn'),
  },
  {
    button: 'x_thPeBtn',
    halo: 'x_thPeBtnQuan',
    red: 'x_thPeBtnRed',
    flag: 'thPeOpen',
    place: 'thronePeak',
    picture: whileWaiting('thronePeak', 'x_thPeBtn'),
  },
  {
    button: 'x_guildZBS',
    halo: 'x_guildZBSQuan',
    red: 'x_guildZBSRed',
    flag: 'guildZbsOpen',
    place: 'sectTournament',
    picture: () => getInstance('PublicGame2Fun').getGZBSBtnSkin(),
    calls: () => getInstance('PublicGame2Fun').yanWuRed(),
  },
  teamChampionship,
] as const satisfies readonly Entrance[];
