/** Opens any registered view by its name, as nearly as possible the way the game does. Runs in a page too. */
import { classOf, getGameObj, getInstance, isRegistered } from '../../src/core/registry.ts';
import { standFor } from '../../src/ui/activity/standFor.ts';
import { BaseControl } from '../../src/ui/BaseControl.ts';
import { controlOf } from '../../src/ui/offers.ts';
import { BaseSmallPanel } from '../../src/ui/views/BaseSmallPanel.ts';
import type { BaseView } from '../../src/ui/views/BaseView.ts';

type AnySamples = Partial<Record<string, () => unknown>>;
const files = import.meta.glob<AnySamples>('../../src/game*/**/samples.ts', { import: 'samples' });
const samples: AnySamples = {};
for (const load of Object.values(files)) Object.assign(samples, await load());

/** The controls among the declared names. Those that don't exist yet are made. */
export function allControls(declared: readonly { name: string }[]): BaseControl[] {
  const isControl = (name: string) => isRegistered(name) && classOf(name).prototype instanceof BaseControl;
  return declared.filter(({ name }) => isControl(name)).map(({ name }) => getGameObj(name) as BaseControl);
}

/** The first open activity that a feature serves. */
function activityOf(control: BaseControl): number | undefined {
  const ids = Object.values(getInstance('AllActivityService').idInfo).flat();
  const activities = getInstance('ActivityControl');
  return ids.find((id) => {
    const offer = activities.getById(id) ?? activities.allActivity.get(id);
    return offer && controlOf(offer) === control;
  });
}

/** The data with which a view opens, or the view itself. The view's control begins to stand for an open activity. */
export function sampleFor(name: string, control?: BaseControl): unknown {
  if (control) standFor(control, activityOf(control));
  return samples[name]?.();
}

export function openAnyView(name: string, control?: BaseControl, sample = sampleFor(name, control)): BaseView {
  const type = classOf(name) as new (data: unknown) => BaseView;
  const view = sample instanceof type ? sample : new type(sample);
  view.activityId = control?.activityId;
  if (control) {
    control.view = view;
    view.control = control;
  }
  const { smallPanel, mainPanel } = getInstance('ViewControl');
  if (view instanceof BaseSmallPanel) smallPanel.addChild(view);
  else view.openView(mainPanel, sample === view ? undefined : sample);
  return view;
}

/** Closes a view, and all pop-ups that it has opened. */
export function closeAnyView(view: BaseView): void {
  if (!view.destroyed) view.costView();
  if (!view.destroyed) view.destroy();
  getInstance('ViewControl').removeSmallPanel();
}
