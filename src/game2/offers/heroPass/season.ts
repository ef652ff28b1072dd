/** The hero and the pictures of a season of the hero pass, as settings name them. */
import { ParseData3 } from '../../../core/parse.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';

const FOLDER = 'image/activityswitching/';

/** Settings with the beginnings of the pictures' names, to which the season's number is added. */
const stems = {
  title: 'outstanding_title_image',
  name: 'outstanding_name_image',
  offer: 'outstanding_pay_image',
} as const;

export function getMakesSkin(picture: keyof typeof stems, season: number): string {
  const stem = textSetting(stems[picture]);
  return stem && `${FOLDER}${stem}${season}.png`;
}

interface SeasonLook {
  name: string;
  ground: string;
  /** The picture in front of the hero. */
  front: string;
  hero: string;
}

/** Undefined for a season that the setting doesn't name. */
export function getHeroBgandName(season: number): SeasonLook | undefined {
  const entries = ParseData3(textSetting('outstanding_hero_num')).map((entry) => entry.split(':'));
  const entry = entries.find(([version]) => Number(version) === season);
  if (!entry) return undefined;
  const [, heroId, kind, name = ''] = entry;
  return {
    name,
    ground: `${FOLDER}outstanding_bg${season}_${kind}.png`,
    front: `${FOLDER}outstanding_bgbd${season}_${kind}.png`,
    hero: Table.get('heroConfig', Number(heroId))?.halfImage ?? '',
  };
}
