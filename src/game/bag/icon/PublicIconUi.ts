import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance } from '../../../core/registry.ts';
import type { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { registerWidget } from '../../../engine/scene.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Tools } from '../../../ui/Tools.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import type { DB } from '../../../ui/widgets/DB.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { itemType } from '../items/itemType.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';
import { countOf, countSize } from './countText.ts';
import { IconMarks, type Marks, marksOf } from './IconMarks.ts';
import { starGlow } from './starGlow.ts';

declare module '../../../engine/scene.ts' {
  interface Widgets {
    PublicIconUi: PublicIconUi;
  }
}

const LONGEST_NAME = 5;
/** With its dots, a long name is as wide as the icon: lists cut off what stands out. */
const NAME_SIZE = { normal: 18, long: 16 } as const;
/** Where counts stand above the lower edge: in the first of two lines, or in the last. */
const FOOT = { upper: 25, last: 4 } as const;
const SIDE = 4;

interface Shown {
  /** Shows the item's name below the icon. */
  isNamed?: boolean | undefined;
  /** Shown in place of the record's picture. */
  icon?: string;
  /** For something without a record: the quality that its light shows. */
  quality?: number;
  /** Shown in place of the number. */
  count?: string;
  /** What a tap does; else it opens the item's tip. */
  tap?: (() => void) | 'none' | undefined;
}

/** Every item, award, price and cost: its picture with count, signs and glow. A tap opens the item's tip. */
export class PublicIconUi extends sceneNode('PublicIcon/publicIconSkin') {
  prop: PropParsingTools | undefined;
  isTip = true;
  /** What a tap does in place of the tip. */
  FunCall: (() => void) | undefined;
  /** The moving frame of high qualities. */
  db: DB | undefined;
  /** The light behind star equipment. */
  mc: FrameAnimation | undefined;

  #marks: IconMarks | undefined;

  constructor() {
    super();
    this.on('tap', this.touchTapHandler, this);
  }

  /** Shows a record, or the picture and quality of something that has none. */
  initProp(
    prop: PropParsingTools | undefined,
    { isNamed = false, icon = '', quality = 0, count = '', tap }: Shown = {},
  ): void {
    Object.assign(this, { isTip: tap !== 'none', FunCall: tap === 'none' ? undefined : tap });
    if (prop) this.handleProp(prop, isNamed);
    else this.#showOnly(quality);
    if (icon) this.x_icon.skin = icon;
    if (count) this.#showCount(count, FntCMD.PROP_WHITE);
  }

  handleProp(prop: PropParsingTools, isNamed = false): void {
    this.prop = prop;
    this.x_icon.mouseEnabled = true;
    this.x_icon.skin = prop.icon;
    const { text, secondLine, font } = countOf(prop);
    this.#showCount(text, font, secondLine);
    this.#showLevel(isNamed ? prop : undefined, font);
    this.#showMarks(marksOf(prop));
    this.#showGlow(prop.quality, prop);
    this.x_name.visible = isNamed;
    if (isNamed) this.handleType2(prop.name, Contents.nameColour(prop.quality, prop.txColor));
  }

  /** The name below the icon. One that is too long ends in dots. */
  handleType2(name = '', color = ''): void {
    const isLong = Tools.getStrLength(name) > LONGEST_NAME;
    const text = isLong ? `${name.slice(0, LONGEST_NAME)}...` : name;
    Object.assign(this.x_name, { color, text, fontSize: isLong ? NAME_SIZE.long : NAME_SIZE.normal });
  }

  /** The lock and the red dot don't come from the record. They vanish when the icon shows another one. */
  set isLock(on: boolean) {
    if (on || this.#marks) this.#signs.x_lockImg.visible = on;
  }
  set isRed(on: boolean) {
    if (on || this.#marks) this.#signs.x_redImg.visible = on;
  }

  refreshXcMc(quality: number, parent: Node, id = 0): FrameAnimation | undefined {
    return starGlow(quality, parent, id);
  }
  removeMc(): void {
    // A view that closes may have given it back to the pool already.
    if (this.db?.parent === this.x_mcBox) ObjectPool.push(this.db);
    this.db = undefined;
    this.mc = undefined;
    for (const child of [...this.x_mcBox.children]) child.destroy();
  }
  onDisable(): void {
    this.removeMc();
    this.prop = undefined;
  }
  protected override gone(): void {
    this.onDisable();
  }

  touchTapHandler({ target }: Touch): void {
    if (!this.isTip || target !== this.x_icon) return;
    if (this.FunCall) this.FunCall();
    else this.prop?.addTip();
  }

  /** Something without a record: a picture in the light of its quality. */
  #showOnly(quality: number): void {
    this.prop = undefined;
    this.#showCount('', FntCMD.PROP_WHITE);
    this.x_lvRunTime.pushLabel();
    this.#marks?.show();
    this.#showGlow(quality);
    this.x_name.visible = false;
  }
  #showCount(text: string, font: string, secondLine = ''): void {
    // Two lines leave no room for larger digits.
    const size = countSize(secondLine ? 1 : this.scaleX);
    Object.assign(this.x_numBox, { ...size, right: SIDE, bottom: secondLine ? FOOT.upper : FOOT.last });
    this.x_numBox1.visible = secondLine !== '';
    this.x_fntRunTime.rushFntHBox(this.x_numBox, text, font, FntCMD.BOTTOM, FntCMD.RIGHT);
    this.x_fntRunTime1.rushFntHBox(this.x_numBox1, secondLine, font, FntCMD.BOTTOM, FntCMD.RIGHT);
  }
  /** The level of an owned hero. Only lists with names show it. */
  #showLevel(prop: PropParsingTools | undefined, font: string): void {
    const hero = prop?.heroReborn === 1 ? getInstance('HeroService').getHeroDataById1(prop.id) : undefined;
    this.x_lvRunTime.rushFntHBox(this.x_fntBox, hero?.getLv(false) ?? '', font, FntCMD.TOP, FntCMD.RIGHT);
  }
  #showGlow(quality: number, prop?: PropParsingTools): void {
    this.removeMc();
    if (prop?.type === itemType.starEquip) this.mc = this.refreshXcMc(quality, this.x_mcBox, prop.id);
    else this.db = Tools.refreshDb(quality, this.x_mcBox);
    // Lets taps through to the picture.
    if (this.db) this.db.mouseEnabled = false;
  }
  #showMarks(marks: Marks): void {
    if (this.#marks || marks.shard || marks.stars || marks.tag) this.#signs.show(marks);
  }
  get #signs(): IconMarks {
    if (!this.#marks) {
      this.#marks = this.addChild(new IconMarks());
      this.#marks.mouseEnabled = false;
      this.#marks.show();
    }
    return this.#marks;
  }
}
registerWidget('PublicIconUi', PublicIconUi);
