/*
 * Shows the team cup's knockout as four small brackets for a half, or as one whole bracket for a
 * final. Three tab rows together determine the page, and `#select` turns them into one of the
 * service's `page` objects. The service fetches that page and sends TEAMZBS_MSG, on which
 * `recvMsg` draws its slots. A tap on a match asks the service for the report.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { family } from '../../../engine/family.ts';
import { type Match, type Seats, showBracket } from '../../../game/common/bracket.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { showTimeBox } from '../../../game/common/timeBox.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { group, page, pairsIn, type SlotTeam, wholeBracket } from './bracket.ts';
import { emblemOf } from './teams.ts';

const bracket = () => getInstance2('TeamZBsaiChengService');

/**
 * Empty seats stay in the array, because a seat's index is its place in the bracket. Teams are
 * copied, so the service's slots don't get the emblem.
 */
const withEmblems = (seats: Seats<SlotTeam>) => seats.map((team) => team && { ...team, head: emblemOf(team.id) });

/** The knockout, one page at a time. It opens with the page that was shown last. */
export class TeamZBsaiCheng extends sceneView('Game2/TeamZhengBaiSai/TeamZBsaiCheng') {
  /**
   * Stands before the three rows because fields are initialised in order and each row is given
   * this object.
   */
  readonly #changed = { onChange: () => this.#select() };
  readonly #groups = new TabRow(family(this, 'x_group'), [group.star, group.king], this.#changed);
  readonly #isFinal = new TabRow(family(this, 'x_stage'), [false, true], this.#changed);
  readonly #halves = new TabRow(family(this, 'x_half'), [page.starA, page.starB], this.#changed);

  override init(): void {
    bracket().setOpenType('bracket');
    showTimeBox(this.timeBox, () => getInstance2('TeamZBService').getTimeBox());
    const shown = bracket().page;
    this.#groups.chosen = shown.group;
    // Pages are compared by identity. For the king page this gives false and the next line half A,
    // which is where the player lands on changing to the star group.
    this.#isFinal.chosen = shown === page.starFinal;
    this.#halves.chosen = shown === page.starB ? page.starB : page.starA;
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEAMZBS_MSG);
    bracket().getMsg();
  }
  #select(): void {
    // With the star group, no final and half B, the result is `page.starB`. In the final the half
    // is ignored, and for the king group both rows are.
    const ofStars = this.#isFinal.chosen ? page.starFinal : this.#halves.chosen;
    bracket().select(this.#groups.chosen === group.king ? page.king : ofStars);
    // `select` has emptied the slots, so this clears the old teams from the page and sets the
    // boxes for the new one until the reply comes.
    this.recvMsg();
  }
  override recvMsg(): void {
    const { page: shown, slots } = bracket();
    const isHalf = shown === page.starA || shown === page.starB;
    this.x_stageBox.visible = shown !== page.king;
    this.x_halfBox.visible = isHalf;
    this.x_pairsBox.visible = isHalf;
    this.x_wholeBox.visible = !isHalf;
    untilTold(() => bracket().isTold, this.x_pages);
    // An empty seat gives an undefined id, for which `getZhanBaoMsg` sends no request.
    const look = ({ one, other }: Match<SlotTeam>) => bracket().getZhanBaoMsg(one?.id, other?.id);
    if (!isHalf) showBracket(this.whole, withEmblems(wholeBracket(slots)), look);
    else
      for (const [i, nodes] of [this.pair1, this.pair2, this.pair3, this.pair4].entries())
        showBracket(nodes, withEmblems(pairsIn(slots)[i]!), look);
  }
}
registerView('TeamZBsaiCheng', TeamZBsaiCheng);
