import { getInstance } from '../../src/core/registry.ts';
import { BaseControl } from '../../src/ui/BaseControl.ts';
import { type ControlName, controlOf } from '../../src/ui/offers.ts';
import type { BaseView } from '../../src/ui/views/BaseView.ts';
import { viewEvents } from '../../src/ui/views/viewEvents.ts';
import { addSight, lookAt, openEveryWindow, type Sights } from '../support/everyWindow.ts';
import { declared } from '../support/registered.ts';
import type { Look } from './freshPage.ts';

interface Opening {
  control: ControlName;
  activityId: number | undefined;
  data: unknown;
}

/** Only this many windows are looked at again, the last ones, because more would take too long. */
const MOST_WINDOWS = 5;

/** Remembers the windows that a test opens, to look at them again. */
export class Windows {
  readonly #openings = new Map<string, Opening>();

  constructor() {
    viewEvents.on('opened', this.#note, this);
  }
  leave(): void {
    viewEvents.offOwner(this);
  }
  get names(): string[] {
    return [...this.#openings.keys()];
  }

  #note(view: BaseView): void {
    const { control, activityId, data } = view;
    if (!(control instanceof BaseControl) || view.parent !== getInstance('ViewControl').mainPanel) return;
    // A window that was opened with an object can't be opened the same way on a new page.
    if (data instanceof Object) return;
    // A window keeps its place behind the one from which it was first opened, which may have fetched what it shows.
    const name = control.constructor.name as ControlName;
    this.#openings.set(name, { control: name, activityId, data });
  }

  /** Opens the remembered windows again, and tells what they show. From then on, no more windows are remembered. */
  readonly look: Look = async (game) => {
    this.leave();
    const sights: Sights = new Map();
    for (const opening of [...this.#openings.values()].slice(-MOST_WINDOWS)) {
      closeAll();
      open(opening);
      await game.settle();
      getInstance('ViewControl').removeSmallPanel();
      const control = controlOf(opening);
      await addSight(sights, game, control);
      // Some windows lead on to another one at once.
      if (getInstance('PanelControl').selectControl !== control) sights.delete(opening.control);
    }
    closeAll();
    return sights;
  };
}

/** All windows of an area that can be opened. */
export const windowsOf = (area: string): Look => {
  const names = declared.flatMap((it) => (it.kind === 'view' && it.area === area ? it.name : []));
  return async (game) => {
    if (names.length === 0) return new Map();
    const windows = await openEveryWindow(game, new RegExp(`^(${names.join('|')})$`));
    const sights = lookAt(windows);
    windows.close();
    // A window that misses something may have opened another one.
    closeAll();
    return sights;
  };
};

function open({ control, activityId, data }: Opening): void {
  if (activityId) getInstance('ActivityControl').openByAcitvityId(activityId);
  else getInstance('ViewControl').addPanel(control, data as never);
}

export function closeAll(): void {
  getInstance('PanelControl').removeAll();
  getInstance('ViewControl').removeSmallPanel();
}
