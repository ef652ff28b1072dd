/** Fills the scene of a hero at a glance, for his tips and for the codex. */
import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Tools } from '../../../ui/Tools.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { type MainAttributes, mainKeys } from '../../hero/power/attributes.ts';
import type { HeroTipRow } from '../../hero/service/tipData.ts';
import { HeroTipsItem } from './HeroTipsItem.ts';

type Glance = Scenes['Hero/HeroTips'];

/** What the header shows: fields that the rows of both `heroConfig` and `pastHeroesConfig` have. */
export interface Who {
  name: string;
  quality: number;
  race: number;
  classes: number;
  heroType: string;
}

/** With up to four cells the strip is as wide as they are. */
const STRIP = { most: 4, step: 136, gap: 30 } as const;

export function showWho(view: Glance, { name, quality, race, classes, heroType }: Who): void {
  view.x_raceIcon.skin = Contents.getHeroRace(race);
  view.x_classes.skin = Contents.getHeroClasses(classes);
  view.x_image.skin = '';
  view.x_name.text = name;
  view.x_name.color = Contents.nameColour(quality, 1);
  view.x_heroType.text = heroType;
}

export function showSkills(view: Glance, records: readonly HeroTipRow[]): void {
  const count = records.length;
  if (count > 0 && count <= STRIP.most) view.x_skillList.width = count * STRIP.step - STRIP.gap;
  view.x_skillTitle.visible = count > 0;
  EuiUtil.setListData(view.x_skillList, HeroTipsItem, records);
}

export function showAttributes(view: Glance, values: MainAttributes): void {
  for (const key of mainKeys) view[`x_${key}Lab`].text = `${T[key]} ${Math.floor(values[key])}`;
}

export function showPowerOf(view: Glance, attributes: MainAttributes): void {
  const power = Math.max(0, getInstance('PowerUtil').getPower(attributes));
  view.x_fntRunTime.rushFntHBox(view.x_power, `z${Tools.digitalConversion(power, true)}`, FntCMD.POWER);
}
