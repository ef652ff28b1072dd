/*
 * Shows the comments on one hero in a pop-up and passes the player's likes, votes and posts on.
 * The data stays in ReviewHeroService: opening the pop-up makes it load, and its messages make the
 * pop-up or its rows redraw from the current board. Closing the pop-up swaps that board for an
 * empty one, so replies still on their way no longer cause a redraw.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { typedWords } from '../../../core/words.ts';
import type { Touch } from '../../../engine/Node.ts';
import { HeroConfig } from '../../../game/hero/HeroConfig.ts';
import { Contents } from '../../../ui/Contents.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { fitText } from '../../../ui/tools/fitText.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { searchBanWords } from '../../../ui/tools/typedText.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import type { Comment } from './CommentBoard.ts';
import { vote } from './ReviewHeroService.ts';

const NOT_VOTED_ALPHA = 0.5;
const reviews = () => getInstance2('ReviewHeroService');

class ReviewHeroItem extends sceneItem('Game2/ReviewHero/ReviewHeroItem')<Comment> {
  override dataChange(comment: Comment): void {
    this.x_name.text = `S${comment.serverId}.${comment.niceName}`;
    fitText(this.x_msg, comment.msg);
    this.x_hot.visible = reviews().board.isHotReview(comment.id);
    // The names build the node names and also pick the count: "zan" leads to x_zanNum, x_zanIcon,
    // x_zanBtn and comment.zan.
    for (const [name, type] of [
      ['zan', vote.up],
      ['cai', vote.down],
    ] as const) {
      this[`x_${name}Num`].text = digitalConversion(comment[name]);
      this[`x_${name}Icon`].alpha = reviews().isZanCai(comment.id, type) ? 1 : NOT_VOTED_ALPHA;
      onTap(this[`x_${name}Btn`], () => reviews().zanCai(comment, type));
    }
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.REVIEWHERO_DIANZAN);
  }
  /**
   * A vote raises the count on the comment itself and doesn't sort the list again, so the row only
   * has to draw its data once more. A row without data is skipped.
   */
  override recvMsg(): void {
    if (this.data) this.dataChange(this.data);
  }
}

/** What players say about a hero. A tap beside the pop-up doesn't close it. */
export class ReviewHeroUi extends smallPanel('Game2/ReviewHero/ReviewHeroUi', { isBackImg: false })<number> {
  override initData(heroId: number): void {
    const hero = HeroConfig.getByHeroId(heroId);
    const { mayPost, hero_review_on } = reviews();
    this.x_title.text = T.REVIEWHERO3;
    this.x_icon.skin =
      getInstance('HeroService').getHeroDataById1(heroId)?.getIcon(false) ?? HeroConfig.getIcon(heroId);
    Object.assign(this.x_name, { text: hero?.name, color: Contents.nameColour(hero?.quality ?? 0) });
    // Blank until the first message, because the new board starts with zeros that would pass for
    // real counts.
    this.x_likeNum.text = this.x_count.text = '';
    this.x_likeBtn.visible = false;
    // The service keeps one draft per hero and clears it when a post has gone through.
    reviews().draftOf(heroId).showIn(this.x_input);
    this.x_input.prompt = mayPost ? T.TEAMARENA8 : T.REVIEWHERO6 + hero_review_on + T.REVIEWHERO7;
    this.x_list.scrollBar.on('change', this.#scrolled, this);
    reviews().getMsg(heroId);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.REVIEWHERO_MSG, MsgCMD.REVIEWHERO_REVIEW, MsgCMD.REVIEWHERO_REVIEW1, MsgCMD.REVIEWHERO_LIKE);
  }
  override removeViewHandler(): void {
    // From now on the open board belongs to hero 0, so review() sends nothing either.
    reviews().removeMsg();
  }

  /**
   * A like changes only the number and the button, so the list is left alone. The other messages
   * redraw it where it was scrolled to.
   */
  override recvMsg(...[cmd]: Received): void {
    this.x_likeNum.text = digitalConversion(reviews().board.heroLike);
    this.x_likeBtn.visible = !reviews().isLikeHero();
    if (cmd !== MsgCMD.REVIEWHERO_LIKE) this.refreshList(this.x_list.scrollBar.value);
    if (cmd !== MsgCMD.REVIEWHERO_REVIEW) return;
    // post() appends the new comment with no praise, and the sort keeps the order of equals, so it
    // stands last. With five others loaded it has index 5.
    this.x_list.scrollTo(reviews().getArr().length - 1);
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_closeBtn) this.cost();
    else if (target === this.x_likeBtn) reviews().like(this.data);
    else if (target === this.x_sendBtn) this.#send();
    else if (target === this.x_lookMe) {
      // The two lists differ in length, so the old scroll position means nothing in the new one.
      reviews().isLookMe = !reviews().isLookMe;
      this.refreshList(0);
    }
  }

  refreshList(scrolled: number): void {
    const { isLookMe, board } = reviews();
    const none = isLookMe ? T.REVIEWHERO_NONE_OWN : T.REVIEWHERO_NONE;
    this.x_tick.visible = isLookMe;
    this.x_count.text = T.REVIEWHERO4 + digitalConversion(board.totalCount);
    // After a failed request an empty list must not claim that nobody has commented.
    this.x_list.emptyText = board.failedAt ? T.REVIEWHERO_FAILED : none;
    EuiUtil.setListData(this.x_list, ReviewHeroItem, reviews().getArr());
    this.x_list.scrollBar.value = scrolled;
  }
  /** Pulling the list beyond its end asks for more. */
  #scrolled(): void {
    const { value, max } = this.x_list.scrollBar;
    // One pull can fire many changes. loadMore drops those that come while a page is on its way or
    // too soon after a failure.
    if (value > max && !reviews().isLookMe) reviews().loadMore();
  }

  /**
   * The text stays in the field here. It goes only when reviewCall clears the draft, so a refused
   * or cancelled post loses nothing.
   */
  #send(): void {
    const typed = typedWords(this.x_input.text);
    if (!typed) {
      TipsControl.show(T.TEAMARENA_33);
      return;
    }
    searchBanWords(typed, (text, isAllowed) => {
      // The answer may come after the pop-up has closed. review() takes the hero from the current
      // board, which could by then be another one.
      if (this.destroyed) return;
      if (isAllowed) reviews().review(text);
      else TipsControl.show(T.CHAT_BANNED);
    });
  }
}
registerView('ReviewHeroUi', ReviewHeroUi);
