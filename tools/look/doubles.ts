/** Simple stand-ins, for pictures only, of the widgets that scenes name and the game's features bring. */
import { Image } from '../../src/engine/Image.ts';
import { Node } from '../../src/engine/Node.ts';
import { registerWidget, SceneView } from '../../src/engine/scene.ts';
import { IconStrip } from '../../src/ui/widgets/IconStrip.ts';
import { samples, showFields } from './show.ts';

const register = registerWidget as (name: string, type: new () => Node) => void;

/** How many icons, heads and figures were made. Each shows another picture. */
let made = 0;

const SKIN = 'PublicIcon/publicIconSkin';
const COUNTS = ['1', '5', '20', '300', '2', '50', '8'];

/** In scenes: itemIcon('x_icon', { sample: { item: 'image/PropIcon/props3.png', count: '12' } }). */
class Icon extends SceneView {
  constructor() {
    super(SKIN);
    made++;
    showFields(this, samples[SKIN]!);
    this.item = `image/PropIcon/props${made}.png`;
    this.count = COUNTS[made % COUNTS.length]!;
  }
  set item(path: string) {
    showFields(this, { x_icon: { text: path } });
  }
  set count(count: string) {
    showFields(this, { x_fntRunTime: { text: count } });
  }
  /** Shows a name below the icon. */
  set named(name: string) {
    showFields(this, { x_name: { set: { text: name, visible: true } } });
  }
}

class Head extends Node {
  readonly #face = this.addChild(new Image());
  constructor() {
    super();
    made++;
    this.head = `image/HeroHead/${made % 2 ? 'man' : 'girl'}_herocircle_${made}.png`;
    Object.assign(this.#face, { left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: false });
  }
  set head(path: string) {
    this.#face.skin = path;
  }
}

class Figure extends Node {
  readonly #body = this.addChild(new Image());
  constructor() {
    super();
    made++;
    this.hero = `look/figure/hero${made}.png`;
    Object.assign(this.#body, { anchorX: 0.5, anchorY: 0.955, mouseEnabled: false });
  }
  set hero(path: string) {
    this.#body.skin = path;
  }
}

/** In scenes: awardStrip('x_list', { sample: { count: 3 } }). */
class Awards extends IconStrip<Icon> {
  set count(count: number) {
    for (const icon of this.iconsFor(count, () => new Icon())) if (this.isNamed) icon.named = '九转还魂丹';
  }
}

register('AwardStrip', Awards);
register('TeamGrid', Node);
register('PublicIconUi', Icon);
register('HeadUi', Head);
register('UserUi', Figure);

/** Called before each picture, so that the same scene always comes out the same. */
export function beginAnew(): void {
  made = 0;
}
