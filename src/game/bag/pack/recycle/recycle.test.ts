/*
 * Plays both recycling panels through taps on their real views, with the services behind them
 * replaced. The relic test keeps its ticks in a set that the spies share, so taps, messages and
 * closing can be checked against it. The equipment test encodes the ticked qualities in the id
 * string, which shows exactly what would be recycled.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { beginBag, DRUM, endBag, open, PEACH, popups, settle } from '../../../../../test/support/FakeBag.ts';
import { MsgCMD } from '../../../../core/events.ts';
import { Message } from '../../../../core/Message.ts';
import { getInstance, makeView } from '../../../../core/registry.ts';
import type { Node, Touch } from '../../../../engine/Node.ts';
import type { Question } from '../../../common/Question.ts';
import type { ArtifactInfo } from '../../../relic/ArtifactInfo.ts';
import { PropParsingTools } from '../../items/PropParsingTools.ts';
import type { ArtifactRecoverItem } from './ArtifactRecoverItem.ts';

const tap = (view: Node, target: Node) => view.emit('tap', { target } as unknown as Touch);

beforeEach(beginBag);
afterEach(() => {
  vi.restoreAllMocks();
  endBag();
});

/** Two relics, of which the second was trained. */
function relicsToRecycle() {
  // The returned set is the one that the spies read and change, so a test can also tick a relic
  // itself, as the service would after a yes.
  const relics = getInstance('ArtifactService');
  const ticked = new Set<number>();
  const make = (id: number): ArtifactInfo =>
    ({
      getArtifactId: () => id,
      getConfig: () => relics.getConfig(DRUM),
      // Relic 1 gets level 0 and counts as fresh, relic 2 gets level 1 and counts as trained.
      getLv: () => id - 1,
      getIcon: () => '',
      getNameAndLv: () => `relic ${id}`,
    }) as ArtifactInfo;
  vi.spyOn(relics, 'getRecoverData').mockReturnValue([make(1), make(2)]);
  vi.spyOn(relics, 'getIsRecoverById').mockImplementation((id) => ticked.has(id));
  // Like the service, this ticks a fresh relic itself and returns true. For a trained one it
  // returns false and ticks nothing.
  vi.spyOn(relics, 'getRecoverIsSelect').mockImplementation((relic) => {
    const isFresh = relic.getLv() === 0;
    if (isFresh) ticked.add(relic.getArtifactId());
    return isFresh;
  });
  vi.spyOn(relics, 'delRecoverInfo').mockImplementation((relic) => void ticked.delete(relic.getArtifactId()));
  vi.spyOn(relics, 'removeRecover').mockImplementation(() => ticked.clear());
  // The ticked relics give one stack with their number as its count, so the preview has one entry
  // for one relic as well as for two.
  vi.spyOn(relics, 'getRecoverProp').mockImplementation(() =>
    PropParsingTools.PropParsing(ticked.size ? `${PEACH}:5:${ticked.size}` : ''),
  );
  return ticked;
}

test('a relic is ticked at once, a trained one after a question; closing forgets all ticks', () => {
  const ticked = relicsToRecycle();
  const view = open(makeView('ArtifactRecover'));
  const [fresh, trained] = [0, 1].map((i) => view.x_list.cellAt(i) as ArtifactRecoverItem);
  const ticks = () => [fresh!.x_tick.visible, trained!.x_tick.visible, view.x_addList.array.length];
  // Both parts of a cell that take a tap are used, the box and the background.
  tap(fresh!, fresh!.x_box);
  tap(trained!, trained!.x_bg);
  expect(ticks()).toEqual([true, false, 1]);
  // Plays the yes for the trained relic: the service ticks it, then tells the views.
  ticked.add(2);
  Message.send(MsgCMD.ARTIFACT_RE_SELECT_WON);
  expect(ticks()).toEqual([true, true, 1]);
  tap(fresh!, fresh!.x_bg);
  expect(ticks()).toEqual([false, true, 1]);
  const sent = vi.spyOn(getInstance('ArtifactService'), 'recoverMsg');
  // Cancelling sends nothing, yet it empties the set and closes the panel.
  tap(view, view.x_noBtn);
  expect([sent.mock.calls.length, ticked.size, popups().length]).toEqual([0, 0, 0]);
});

test('equipment of a precious quality is ticked only when the player is sure; what comes afterwards stays', () => {
  const pieces = getInstance('EquipService');
  // What is put in here is added to the ids of the next canRecovery call, as if a new piece had
  // come into the bag.
  let come = '';
  vi.spyOn(pieces, 'canRecovery').mockImplementation((ticked) => ({
    award: '',
    idStr: ticked.map(Number).join('') + come,
  }));
  const recovery = vi.spyOn(pieces, 'recovery');
  const view = open(makeView('PackEquipRecoveryUi'));
  tap(view, view.x_check1);
  // After a no the tick is still off, so the same tap must ask a second time.
  for (const answer of ['no', 'yes'] as const) {
    tap(view, view.x_check4);
    settle();
    const { question } = popups().at(-1) as Question;
    // While the question is open, the tick must not show yet.
    expect(view.x_tick4.visible).toBe(false);
    tap(question[answer], question[answer]);
    settle();
  }
  expect(view.x_tick4.visible).toBe(true);
  // The panel doesn't listen to EQUIP_MSG, so its ids stay those of the last preview. Qualities 1
  // and 4 give 1001000; had it asked again, the ids would end in :8.
  come = ':8';
  Message.send(MsgCMD.EQUIP_MSG);
  tap(view, view.x_btn2);
  expect(recovery).toHaveBeenCalledWith('1001000');
  expect(popups()).toEqual([]);
});
