/*
 * Shows a mount from the config tables: its form, one skill, its bloodlines and its attributes.
 * initData reads the rows and passes them to private methods that each fill one part of the panel.
 * It keeps the item record and the skill row, because touchTapHandler needs them later to open the
 * sources or the skill's own tip. The flag given to the constructor picks the skill, and decides
 * whether the bonuses of the last level and the last star count.
 */
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { Row } from '../../../schema/types.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { lowerPlate } from '../../../ui/tools/cutOut.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { itemType } from '../items/itemType.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';
import { closeForSources, showItem } from './showItem.ts';
import { skillOf } from './skillOf.ts';
import { type TextLine, TipTextListUI } from './TipTextListUI.ts';

interface MountRequest {
  /** Row of `mountHxConfig`: the form. */
  hxId: number;
  mountId: number;
  /** The tip stands for the mount's shards. */
  isS: boolean;
}

/** Height of a bloodline's line with the gap below it. */
const ROW = 28;

/** A mount with its skill and its bloodlines. */
export class TipMountUI extends smallPanel('Mount/TipMount')<MountRequest> {
  propt: PropParsingTools | undefined;
  /**
   * Row behind the skill icon, null as long as no skill is found. A tap on the icon takes the
   * skill's id and level from it.
   */
  skillConfig: Readonly<Row<'skillConfig'>> | null = null;
  readonly #isMax: boolean;

  constructor(isMax: boolean, request: MountRequest) {
    super(request);
    // The private field exists only once super has returned, so initData, which leads to reads of
    // it, must not run inside the super constructor.
    this.#isMax = isMax;
  }

  override initData({ hxId, mountId, isS }: MountRequest): void {
    this.propt = showItem(this, mountId, isS ? itemType.mountShard : itemType.mount);
    const mount = Table.get('mountConfig', mountId);
    const form = Table.get('mountHxConfig', hxId);
    this.x_btn1.visible = this.propt.getSource().length > 0;
    this.x_stage.text = form?.name ?? '';
    this.#showBloodlines(mountId);
    if (mount) this.#showSkill(mount.starSkill);
    // Without a mount row neither the skill nor the attributes are filled, so the else branch has
    // to hide the icon that #showSkill would otherwise have handled.
    if (mount) this.#showAttributes(mount);
    else this.x_skillIcon.visible = false;
    if (form) showSkeleton(this.x_mcBox, form.image);
  }

  /** The plate is as high as its lines. */
  #showBloodlines(mountId: number): void {
    const { x_list: list, x_ground: ground } = this;
    const lines = this.getTextArr(mountId);
    // A list 140 high with three lines needs 84, so 56 is spare and both list and plate give it
    // up. Six lines would need 168; spare then stays 0 and the list keeps its height.
    const spare = Math.max(0, list.height - lines.length * ROW);
    list.height -= spare;
    lowerPlate(this, ground, spare);
    EuiUtil.setListData(list, TipTextListUI, lines);
  }
  /** One line for each bloodline. */
  getTextArr(mountId: number): TextLine[] {
    return Table.findArrByObj('mountBloodConfig', { mountId }).map(({ name, quality, text }) => ({
      txt0: `${name}  `,
      txtColor0: Contents.nameColour(quality, 1),
      txt1: text,
      txtColor1: '#ffffff',
    }));
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn1 && this.propt) closeForSources(this, this.propt.id, this.propt.type);
    else if (target === this.x_skillIcon && this.skillConfig) {
      const { skillId, lv: skillLv } = this.skillConfig;
      getInstance('ViewControl').addSmallPanel(
        makeView('HeroSkillTipsUi', { skillId, heroId: 0, skillLv, isConfig: true }),
      );
    }
  }

  /** Shows the mount's first skill, or with `#isMax` its last one. */
  #showSkill(starSkill: string): void {
    this.skillConfig = skillOf(starSkill, this.#isMax);
    this.x_skillIcon.visible = this.skillConfig !== null;
    this.x_skillIcon.skin = this.skillConfig?.icon;
    this.x_skillName.text = this.skillConfig?.name;
  }
  #showAttributes({ id, quality, hp, atk }: Readonly<Row<'mountConfig'>>): void {
    // Both rows stay undefined unless #isMax is set, and also when no row has a nextId of -1. Each
    // bonus then counts as 0.
    const fed = this.#isMax ? top(Table.findArrByObj('mountLvConfig', { quality })) : undefined;
    const starred = this.#isMax ? top(Table.findArrByObj('mountStarConfig', { mountId: id })) : undefined;
    this.x_hp.text = `+${hp}`;
    this.x_atk.text = `+${atk}`;
    this.x_hpFeed.text = fillIn(T.WEIYANG, [fed?.hp ?? 0]);
    this.x_atkFeed.text = fillIn(T.WEIYANG, [fed?.atk ?? 0]);
    this.x_hpStar.text = fillIn(T.SHENGXING1, [starred?.hp ?? 0]);
    this.x_atkStar.text = fillIn(T.SHENGXING1, [starred?.atk ?? 0]);
    // The score is taken from the full sum: a base hp of 100 with 40 from feeding and 25 from
    // stars goes in as 165, though x_hp shows only +100.
    const all = { hp: hp + (fed?.hp ?? 0) + (starred?.hp ?? 0), atk: atk + (fed?.atk ?? 0) + (starred?.atk ?? 0) };
    const score = getInstance('PowerUtil').getPower(all);
    this.x_score.text = score;
    this.x_score.visible = this.x_scoreLab.visible = score > 0;
  }
}
registerView('TipMountUI', TipMountUI);

/** The last level of a chain. */
const top = <R extends { nextId: number }>(rows: readonly R[]): R | undefined =>
  rows.find(({ nextId }) => nextId === -1);
