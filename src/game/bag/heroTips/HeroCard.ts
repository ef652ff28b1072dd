import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Node } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Tools } from '../../../ui/Tools.ts';
import { BaseSmallPanel, type PanelOptions } from '../../../ui/views/BaseSmallPanel.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { type DB, DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import type { MainAttributes } from '../../hero/power/attributes.ts';
import type { HeroTipRow } from '../../hero/service/tipData.ts';
import { HeroTipsItem } from './HeroTipsItem.ts';

const HeroScene = BaseSmallPanel as unknown as new <Data>(
  scene: string,
  data: Data,
  options?: PanelOptions,
) => BaseSmallPanel<Data> & Scenes['Hero/HeroTips'];

/** What the header says, whether the hero is owned, of the tables, or one of the past. */
interface Who {
  name: string;
  quality: number;
  race: number;
  classes: number;
  heroType: string;
}

/** With up to four cells the strip is as wide as they are. */
const STRIP = { most: 4, step: 136, gap: 30 } as const;
const ATTRIBUTES = ['hp', 'atk', 'def', 'sp'] as const;

/** A hero at a glance. */
export abstract class HeroCard<Data> extends HeroScene<Data> {
  #figure: DB | undefined;

  constructor(data: Data, options?: PanelOptions) {
    super('Hero/HeroTips', data, options);
  }

  addSkillShow(records: readonly HeroTipRow[]): void {
    const count = records.length;
    if (count > 0 && count <= STRIP.most) this.x_skillList.width = count * STRIP.step - STRIP.gap;
    this.x_skillTitle.visible = count > 0;
    EuiUtil.setListData(this.x_skillList, HeroTipsItem, records);
  }
  addHeroDb(name: string, holder: Node): void {
    this.removeDB();
    if (!name) return;
    this.#figure = holder.addChild(DBManager.createDragonByName(name));
    this.#figure.mouseEnabled = false;
    this.#figure.play(DBCMD.STAND);
  }
  removeDB(): void {
    ObjectPool.push(this.#figure);
    this.#figure = undefined;
  }

  protected showWho({ name, quality, race, classes, heroType }: Who): void {
    this.x_raceIcon.skin = Contents.getHeroRace(race);
    this.x_classes.skin = Contents.getHeroClasses(classes);
    this.x_image.skin = '';
    this.x_name.text = name;
    this.x_name.color = Contents.nameColour(quality, 1);
    this.x_heroType.text = heroType;
  }
  protected showAttributes(values: MainAttributes): void {
    for (const key of ATTRIBUTES) this[`x_${key}Lab`].text = `${T[key]} ${Math.floor(values[key])}`;
  }
  protected showPower(power: string): void {
    this.x_fntRunTime.rushFntHBox(this.x_power, power, FntCMD.POWER);
  }
  protected showPowerOf(attributes: MainAttributes): void {
    this.showPower(`z${Tools.digitalConversion(getInstance('PowerUtil').getPower(attributes), true)}`);
  }
  /** `stage` decides the colour of the stars. */
  protected showStars(count: number, stage: number): void {
    this.x_starBg.visible = count > 0;
    this.x_starGroup.visible = count > 0;
    for (const [i, star] of family(this, 'x_starNum').entries()) {
      star.visible = i < count;
      star.skin = `PublicImage/HeroStar/img_big_star_${stage}.png`;
    }
  }
}
