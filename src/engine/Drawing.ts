import { Graphics } from 'pixi.js';
import { Node } from './Node.ts';

/** Plain shapes, mostly masks. Everything else is pictures. */
export class Drawing extends Node {
  #shapes = this.draw(new Graphics());

  clear(): void {
    if (!this.destroyed) this.#shapes.clear();
  }
  /** A slice of a disc, from one angle to another in degrees; 0 points right, and it grows clockwise. */
  pie(x: number, y: number, radius: number, from: number, to: number, color = '#ffffff'): void {
    if (this.destroyed || from === to) return;
    const radians = Math.PI / 180;
    this.#shapes
      .moveTo(x, y)
      .arc(x, y, radius, from * radians, to * radians)
      .closePath()
      .fill(color);
  }
}
