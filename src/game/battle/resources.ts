/** The files of a fight. */
import { isGiven, ParseData, ParseData2 } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import { Sound } from '../../ui/Sound.ts';
import { itemType } from '../bag/items/itemType.ts';
import type { Fight } from './core/Fight.ts';
import type { Actor } from './core/FightActor.ts';
import type { Logic, Skill } from './core/vocabulary.ts';

const SPOTLIGHT = 'Fight/dztx.sk';
/** Rows of `effectConfig`: behind and in front of a unit that enters. */
const ENTRANCES = [20003, 20002];

/** What has to be there before a fight is shown. */
export function filesOf({ heroManager: { arr, userInfo } }: Fight, backdrop: string): string[] {
  const logics = arr.flatMap(({ castTypeInfo }) => [...castTypeInfo.values()].flat());
  const files = [
    SPOTLIGHT,
    ...arr.flatMap(({ data }) => [data.action, data.circleIcon]),
    ...logics.flatMap(filesOfLogic),
    ...userInfo.flatMap(({ look, data }) => [look.actionRes, look.mountRes, ...data.skills.flatMap(filesOfMachine)]),
    backdrop,
    ...ENTRANCES.flatMap(filesOfEffect),
  ];
  return [...new Set(files)].filter(isGiven);
}

/** The machine that shows itself when a lead casts its skill. */
function filesOfMachine({ releaser }: Skill): string[] {
  const [[id = 0, type] = []] = ParseData(releaser);
  const image = type === itemType.machine ? Table.get('applianceConfig', id)?.imageAction : undefined;
  return image ? [image, `${image.split('.sk')[0]}.png`] : [];
}

function filesOfLogic({ effcet, hitEffcet, sound, hitSound }: Logic): string[] {
  const sounds = [sound, hitSound].filter(isGiven).map((name) => Sound.path + Sound.getEffectName(name));
  return [...[effcet, hitEffcet].flatMap(filesOfEffect), ...sounds];
}

function filesOfEffect(id: number): string[] {
  const image = Table.get('effectConfig', id)?.image;
  if (!image) return [];
  return image.includes('.sk') ? [image, `${image.split('.sk')[0]}.png`] : [`${image}.json`, `${image}.png`];
}

/** What a unit says as it begins a skill; "": nothing. In a skin it says only what that skin has a line for. */
export function voiceOf({ isLead, data: { skin } }: Actor, skill: Skill): string {
  const [row] = isLead ? [] : Table.findArrByObj('skillSoundConfig', { id: skill.skillId });
  if (!row) return '';
  if (!skin) return isGiven(row.mp3) ? row.mp3 : '';
  const file = ParseData2(row.skinMp3).find(([skinId]) => Number(skinId) === skin.id)?.[1];
  return file ? `skill_cound/${file}.mp3` : '';
}
