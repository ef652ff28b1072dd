import { getInstance } from '../../core/registry.ts';

/** The uppermost pop-up, else the window. */
export const inSight = () =>
  getInstance('ViewControl').smallPanel.children.at(-1) ?? getInstance('PanelControl').selectControl;

/**
 * For a reply that opens what the player has tapped for: nothing opens once he has gone on.
 *
 *     SocketControl.sendChoice(REPORT, { time }, whileHere(this.#reportCall), this);
 */
export function whileHere<Open extends (...reply: never[]) => void>(open: Open): Open {
  const place = inSight();
  return function (this: unknown, ...reply: never[]): void {
    if (inSight() === place) open.apply(this, reply);
  } as Open;
}
