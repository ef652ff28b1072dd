/** Every way into a window: by its feature, its activity or its line-up, or, for a pop-up without a feature, by its name. */
import { classOf, getInstance, isRegistered } from '../../../src/core/registry.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { offeredLineups } from '../../../src/game/lineup/mode.ts';
import { type ControlName, controlOf, offers } from '../../../src/ui/offers.ts';
import { BaseSmallPanel } from '../../../src/ui/views/BaseSmallPanel.ts';
import { allControls, openAnyView, sampleFor } from '../../support/anyView.ts';
import { declared } from '../../support/registered.ts';

export interface Opening {
  /** The view's name, behind that of what leads to it, if anything does: "activity 1007, MonthSignUi". */
  name: string;
  open(): void;
}

const LEFT_OUT = [
  // Not windows.
  ...['MainCityUi', 'AdPanelUi', 'FightUi', 'NavStuffBar'],
  // Other players write in the chat meanwhile.
  'ChatUI',
  // A hero has to be chosen before this window opens.
  'FavorabilityGive',
  // This one needs an incident in the city, of which the server has to tell first.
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
    // An activity without a view only claims something at a tap on its icon.
    return view ? { name: `activity ${id}, ${view}`, open: () => all.openByAcitvityId(id) } : [];
  });
}

/** The board of each line-up. */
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
        // Most pop-ups belong to the page of an activity, so each feature has to stand for an open one.
        for (const it of controls) sampleFor('', it);
        openAnyView(
          name,
          controls.find(({ uiView }) => uiView === name),
        );
        getInstance('ViewControl').smallPanel.visible = true;
      },
    }));

const viewOf = ({ name }: Opening): string => name.split(', ').at(-1)!;

/** All ways into windows. Those into one feature come one after the other, because its views have similar names. */
export const openings = (): Opening[] =>
  [...features(), ...activities(), ...lineups(), ...popUps()].toSorted((one, other) =>
    viewOf(one).localeCompare(viewOf(other)),
  );
