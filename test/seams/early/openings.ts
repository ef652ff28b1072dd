/** Every way into a window: by its feature, its activity or its line-up, or, for a pop-up without a feature, by its name. */
import { classOf, getInstance, isRegistered } from '../../../src/core/registry.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { offeredLineups } from '../../../src/game/lineup/mode.ts';
import { type ControlName, controlOf, offers } from '../../../src/ui/offers.ts';
import { BaseSmallPanel } from '../../../src/ui/views/BaseSmallPanel.ts';
import { allControls, openAnyView, sampleFor } from '../../support/anyView.ts';
import { declared } from '../../support/registered.ts';

export interface Opening {
  /** With that of the view, where another leads to it: "activity 1007, MonthSignUi". */
  name: string;
  open(): void;
}

const LEFT_OUT = [
  // Not windows.
  ...['MainCityUi', 'AdPanelUi', 'FightUi', 'NavStuffBar'],
  // Others write in it meanwhile.
  'ChatUI',
  // It needs a hero chosen first.
  'FavorabilityGive',
  // The server has to have told of an incident.
  'MainCityEvent',
];

const isPopUp = (view: string): boolean => classOf(view).prototype instanceof BaseSmallPanel;

function features(): Opening[] {
  const ofActivities = [...offers.activityPages, ...offers.smallActivities, ...offers.subTabs].map(controlOf);
  return allControls(declared)
    .filter((it) => it.uiView && !LEFT_OUT.includes(it.uiView) && !isPopUp(it.uiView))
    .filter((it) => it.isCanOpen() && !ofActivities.includes(it))
    .map((it) => {
      const control = it.constructor.name as ControlName;
      return {
        name: `${control}, ${it.uiView}`,
        open: () => getInstance('ViewControl').addPanel(control, sampleFor(it.uiView) as never),
      };
    });
}

function activities(): Opening[] {
  const all = getInstance('ActivityControl');
  const ids = [
    ...all.allActivity.keys(),
    ...[...offers.smallActivities, ...offers.subTabs].map(({ id }) => id),
    ...Object.values(getInstance('AllActivityService').idInfo).flat(),
  ];
  return [...new Set(ids)].flatMap((id) => {
    const view = all.activitysIsCanOpen([id]) && controlOf(all.getModelByActiviId(id)!).uiView;
    // Without a view, its icon claims at once.
    return view ? { name: `activity ${id}, ${view}`, open: () => all.openByAcitvityId(id) } : [];
  });
}

/** The boards. */
const lineups = (): Opening[] =>
  Object.entries(HeroDmblCMD).flatMap(([name, key]) =>
    offeredLineups().some((mode) => mode.key === key)
      ? { name: `line-up ${name}`, open: () => getInstance('FightDmblService').openDmblView(key) }
      : [],
  );

const popUps = (): Opening[] =>
  declared
    .filter(({ kind, name }) => kind === 'view' && isRegistered(name) && !LEFT_OUT.includes(name) && isPopUp(name))
    .map(({ name }) => ({
      name,
      open: () => {
        const controls = allControls(declared);
        // Most belong to the page of an activity.
        for (const it of controls) sampleFor('', it);
        openAnyView(
          name,
          controls.find(({ uiView }) => uiView === name),
        );
        getInstance('ViewControl').smallPanel.visible = true;
      },
    }));

const viewOf = ({ name }: Opening): string => name.split(', ').at(-1)!;

/** Those of one feature lie side by side, since their views have similar names. */
export const openings = (): Opening[] =>
  [...features(), ...activities(), ...lineups(), ...popUps()].toSorted((one, other) =>
    viewOf(one).localeCompare(viewOf(other)),
  );
