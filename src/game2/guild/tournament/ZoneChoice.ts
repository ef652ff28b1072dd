import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Label } from '../../../engine/Label.ts';
import type { List } from '../../../engine/List.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';

const tournament = () => getInstance2('GuildYanWuService');

const PRESSED_FOR = 100;
const FAINT = 0.6;
/** The height of a row in the list, in pixels, and how many rows it shows at once. */
const ROW = 45;
const MOST_ROWS = 4;
const PAD = 8;

interface Zone {
  zone: number;
  choose(): void;
}

class GuildYanWuList extends sceneItem('Game2/GuildYanWu/GuildYanWuList')<Zone> {
  #isPressed = false;

  override dataChange({ zone }: Zone): void {
    this.x_lab.text = fillIn(T.YANWU_ZONE, [zone]);
    this.x_xing.visible = zone === tournament().saiQu;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_select || this.#isPressed) return;
    this.#isPressed = true;
    this.x_select.alpha = FAINT;
    timer.once(PRESSED_FOR, this, this.#released);
    this.data.choose();
  }
  #released(): void {
    this.#isPressed = false;
    if (!this.destroyed) this.x_select.alpha = 1;
  }
}

interface ZoneNodes {
  x_selectBtn: Node;
  x_saiQuLab: Label;
  x_saiQuImg: Node;
  x_saiQuList: List;
}

/** Lets the player choose a zone in a `zoneChoice` of the scene. `GUILD_YANWU_MSG` brings that zone's ranking. */
export class ZoneChoice {
  readonly #nodes: ZoneNodes;
  /** The chosen zone of this screen. Each screen has its own. */
  zone: number;

  /** `zone` is the one that the player has looked at before, if he comes back to the screen. */
  constructor(nodes: ZoneNodes, zone = tournament().saiQu) {
    this.#nodes = nodes;
    this.zone = zone;
    tournament().selectSaiqu = zone;
    onTap(nodes.x_selectBtn, () => this.#unfold(!nodes.x_saiQuImg.visible));
    this.#unfold(false);
    this.refresh();
  }

  refresh(): void {
    const { x_saiQuLab, x_saiQuImg, x_saiQuList } = this.#nodes;
    const { saiQuArr, selectSaiqu } = tournament();
    this.zone = selectSaiqu;
    const choose = (zone: number) => () => {
      this.#unfold(false);
      tournament().saiQuMsg(zone);
    };
    x_saiQuLab.text = fillIn(T.YANWU_ZONE, [selectSaiqu]);
    x_saiQuImg.height = Math.min(saiQuArr.length, MOST_ROWS) * ROW + PAD;
    EuiUtil.setListData(
      x_saiQuList,
      GuildYanWuList,
      saiQuArr.map((zone) => ({ zone, choose: choose(zone) })),
    );
  }
  #unfold(isOpen: boolean): void {
    this.#nodes.x_saiQuImg.visible = isOpen;
    this.#nodes.x_saiQuList.visible = isOpen;
  }
}
