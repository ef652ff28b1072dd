/*
 * Fades the backdrop over to another skin and keeps at most one skeleton above the field. changeHJ
 * compares both names with what is there now, so repeating a call with the same names restarts
 * nothing.
 */
import { ObjectPool } from '../../../core/ObjectPool.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Node } from '../../../engine/Node.ts';
import { type DB, DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { pacedAnew, stopTweens } from './paced.ts';
import { OVER_ALL } from './places.ts';

const FADE_MS = 500;

/** What an illusion lays over the field: another backdrop, and a skeleton above everybody. */
export class IllusionView {
  readonly #backdrop: Image;
  readonly #layer: Node;
  #nowHJRes = '';
  #hjDB: DB | undefined;

  constructor(backdrop: Image, layer: Node) {
    this.#backdrop = backdrop;
    this.#layer = layer;
  }

  /** "" is none. */
  changeHJ(bg = '', sk = ''): void {
    if (bg !== this.#nowHJRes) this.#refreshHJ(bg);
    if (sk === (this.#hjDB?.loadSource ?? '')) return;
    ObjectPool.push(this.#hjDB);
    this.#hjDB = sk ? this.#layer.addChild(DBManager.createDragonByName(sk)).pos(OVER_ALL.x, OVER_ALL.y) : undefined;
    this.#hjDB?.play(DBCMD.SKILL);
  }

  clear(): void {
    this.changeHJ();
    // changeHJ may just have started a fade-out, so the tweens are stopped after it and not
    // before.
    stopTweens(this.#backdrop);
    Object.assign(this.#backdrop, { skin: '', alpha: 0 });
  }

  #refreshHJ(skin: string): void {
    this.#nowHJRes = skin;
    // The fade-out is as long as the alpha left needs: from 0.4 it takes 200 ms.
    const fade = pacedAnew(this.#backdrop).to({ alpha: 0, skin }, FADE_MS * this.#backdrop.alpha);
    if (skin) fade.to({ alpha: 1 }, FADE_MS);
  }
}
