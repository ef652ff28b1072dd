import { ObjectPool } from '../../../core/ObjectPool.ts';
import { numberSetting } from '../../../core/settings.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { DBManager } from '../../../ui/widgets/DB.ts';
import { powerWords } from '../../common/powerWords.ts';
import type { Realm } from '../realm/SecretService.ts';
import { figureScale } from './geometry.ts';

const MONSTER_EFFECT_SCALE = 0.38;
const MONSTER_GROUND = 'Secret/monsterGround.png';
const STRIKE = 'atk1';
const LINE = 24;

/** The player or monster that a figure shows. */
export interface FigureInfo {
  head: string;
  name: string;
  /** The frame round the head; 0 stands for the first one. Absent for monsters. */
  frameId?: number;
  guild?: string;
  /** The combat power, if it is shown. */
  power?: number;
}

/** A player or a monster on the field of the army scene. */
export class SecretIconUi extends sceneNode('Secret/SecretIcon') {
  readonly isArmy: boolean;
  /** How many more strikes a monster takes. */
  heath = numberSetting('secret_npc_hit');
  /** Whether the figure fights, runs at a monster or is being attacked. Otherwise it wanders. */
  isEngaged = false;
  /** The direction in which the figure wanders, from -1 to 1 on each axis, and below, for how many frames already. */
  dir = { x: 0, y: 0 };
  time = 0;

  constructor({ head, name, frameId, guild = '', power }: FigureInfo, realm: Realm) {
    super();
    this.isArmy = frameId === undefined;
    this.pivotX = this.boxAll.x;
    this.pivotY = this.boxAll.y;
    this.mouseEnabled = false;
    if (this.isArmy) this.x_head.initHead(head, 0, false, undefined, undefined, MONSTER_GROUND);
    else this.x_head.initHead(head, frameId, false);
    this.lbName.text = name;
    this.lbCorp.text = guild;
    this.lbPower.text = power === undefined ? '' : powerWords(power);
    this.boxAll.scale = figureScale(power ?? 10_000, realm);
    this.dbBox.scale = this.isArmy ? MONSTER_EFFECT_SCALE : this.boxAll.scale;
    this.#placeWords();
  }

  /** Places the words below the head, whose size differs. */
  #placeWords(): void {
    let y = this.boxAll.y + this.bodyWidth / 2 + 6;
    for (const words of [this.lbCorp, this.lbName, this.lbPower]) {
      words.y = y;
      if (words.text) y += LINE;
    }
  }

  /** How wide the figure is when others run into it. */
  get bodyWidth(): number {
    return this.boxAll.width * this.boxAll.scale;
  }

  /** Plays an effect on the figure. 1 and 2: it is hit; 3: it slashes. */
  playHit(type: 1 | 2 | 3, rotation = 0): void {
    if (this.destroyed) return;
    ObjectPool.pushArr([...this.dbBox.children]);
    const effect = this.dbBox.addChild(DBManager.createDragonByName(`Secret/secretAniam${type}.sk`));
    effect.mouseEnabled = false;
    effect.rotation = rotation;
    effect.setCompleteHandler(() => ObjectPool.push(effect));
    effect.play(STRIKE, false);
  }

  override destroy(withChildren = true): void {
    if (!this.destroyed) ObjectPool.pushArr([...this.dbBox.children]);
    super.destroy(withChildren);
  }
}
