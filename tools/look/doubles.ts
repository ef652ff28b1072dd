/** Simple stand-ins, for pictures only, of the widgets that scenes name and the game's features bring. */
import { Image } from '../../src/engine/Image.ts';
import { Node } from '../../src/engine/Node.ts';
import { registerWidget, SceneView } from '../../src/engine/scene.ts';
import { showFields } from './show.ts';

const register = registerWidget as (name: string, type: new () => Node) => void;

/** Each new one shows something else. */
let made = 0;

class Icon extends SceneView {
  constructor() {
    super('PublicIcon/publicIconSkin');
    made++;
    const count = [1, 5, 20, 300, 2, 50, 8][made % 7]!;
    this.show(`image/PropIcon/props${made}.png`, String(count));
  }
  /** In scenes: itemIcon('x_icon', { sample: { item: 'image/PropIcon/props3.png', count: '12' } }). */
  set item(path: string) {
    this.show(path);
  }
  set count(count: string) {
    showFields(this, { x_fntRunTime: { set: { text: count } } });
  }
  private show(path: string, count?: string): void {
    showFields(this, { x_icon: { text: path } });
    if (count !== undefined) this.count = count;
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
    this.hero = `image/HeroAction/hero${made}.png`;
    Object.assign(this.#body, { anchorX: 0.5, anchorY: 0.955, mouseEnabled: false });
  }
  set hero(path: string) {
    this.#body.skin = path;
  }
}

register('PublicIconUi', Icon);
register('HeadUi', Head);
register('UserUi', Figure);

/** Pictures of the same scene come out the same. */
export function beginAnew(): void {
  made = 0;
}
