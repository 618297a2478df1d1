/*
 * Tries out four scrolling lists: whole pages, a looping carousel, a message feed and a list that
 * runs from the bottom up. Each fill function finds its list by node name, hands it a setter that
 * writes one entry into a cell, and then supplies the data. The cells come from template nodes in
 * the markup, which the lists receive by ref or, for the mixed list, through a search. Both
 * message lists draw on the same generator and set each cell's height from its text.
 */
import { byLanguage } from '@/core/text/byLanguage';
import { gui } from '@/ui/frame/gui';
import { Mask } from '@/engine/draw/mask';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { EPageListView } from '@/ui/controls/list/ePageListView';
import { ListViewDir } from '@/ui/controls/list/listOptions';
import { listViewType } from '@/ui/controls/list/pageListView';
import { CarouselEffect, PfScrollPageView } from '@/ui/controls/list/pfScrollPageView';
import { PfScrollView } from '@/ui/controls/list/pfScrollView';
import { PfTileScrollView, type FeedEntry } from '@/ui/controls/list/pfTileScrollView';
import { PageDots } from '@/ui/controls/pickers/pageDots';
import type { TileNode } from '@/ui/controls/tile/tileNode';
import { SignButton, TextButton } from '@/ui/kit/buttons/button';
import { ink, size } from '@/ui/kit/ink';
import { Panel } from '@/ui/kit/frames/panel';
import { Text } from '@/ui/kit/text/text';
import { Column, Sample, type Samples } from '../sample';

/**
 * Counts from 0, so numbers(3) is [0, 1, 2].
 */
const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);
const seasons = [
  byLanguage('春', 'Spring'),
  byLanguage('夏', 'Summer'),
  byLanguage('秋', 'Autumn'),
  byLanguage('冬', 'Winter'),
  byLanguage('晨', 'Dawn'),
  byLanguage('暮', 'Dusk'),
  byLanguage('夜', 'Night'),
];

/**
 * Template for both the pages and the carousel. Its label starts without a text because the
 * setters find it as txt and fill it for each entry.
 */
const Plate = ({ name }: { name: string }) => (
  <Panel name={name} ground="framed" width={150} height={120}>
    <Text name="txt" font="title" size={size.title} color={ink.gold} />
  </Panel>
);

function fillPages(node: Node): void {
  // The data starts at 0 and the plates at 1, so the 30 entries read 1 to 30.
  const item_setter = (cell: TileNode, id: number) => (cell.link('txt', Label)!.text = id + 1);
  node
    .childByName('pages')!
    .getComponent(EPageListView<number>)!
    .setValue({ data: numbers(30), params: { item_setter } });
}

/**
 * Both buttons move the row by one entry; the flag gives the direction, false for before and true
 * for next.
 */
function fillCarousel(node: Node): void {
  const row = node.childByName('carousel')!.getComponent(PfScrollPageView<string>)!;
  row.init({
    items: seasons,
    refreshItemByData: (item, season) => (item.childByName('txt')!.getComponent(Label)!.text = season),
  });
  gui.onclick(node.childByName('before'), () => row.moveOne(false));
  gui.onclick(node.childByName('next'), () => row.moveOne(true));
}

/**
 * Adds the text to what a feed entry carries, of which itemPIdx and height are used here.
 */
interface Message extends FeedEntry {
  text: string;
}

/**
 * The lengths differ on purpose of the samples: the long third one makes cells of unequal height.
 */
const sayings = [
  byLanguage('道友请留步', 'A word, fellow traveller'),
  byLanguage('今日论道，胜负如何？', 'Who won the debate today?'),
  byLanguage(
    '洞府初成，诸位若有闲暇，不妨前来一叙，共品灵茶，也看看后山新栽的几株仙草。',
    'My cave is ready at last. Come by for a cup of spirit tea, and see the herbs that I planted on the hill behind it.',
  ),
  byLanguage('结丹了！', 'A golden core!'),
];
/**
 * Every third entry, starting with 1, takes the second template, and the sayings repeat after
 * four. Index 4 gives 4 % 3 = 1, so template 1, and 4 % 4 = 0, so the first saying. Index 5 gives
 * template 0 and the second saying.
 */
const message = (index: number): Message => ({
  itemPIdx: index % 3 === 1 ? 1 : 0,
  text: `${index}. ${sayings[index % sayings.length]}`,
});

function fillFeed(node: Node): void {
  const feed = node.childByName('feed')!.getComponent(PfTileScrollView<Message>)!;
  // Also the index of the next message: the list starts with 0 to 199, so the first tap on the say
  // button adds number 200 and leaves 201 here.
  let count = 200;
  feed.init({
    setItemCB(cell, entry) {
      const text = cell.childByName('txt')!;
      text.getComponent(Label)!.text = entry.text;
      // Must come after the text is set, since the height is taken from the label. The 44 are the
      // 20 above the text and 24 below it. The result goes to the entry as well as to the cell, so
      // the data knows the height too.
      cell.height = entry.height = text.height + 44;
    },
  });
  // The jump to the newest message is passed as a callback instead of being made right after the
  // call.
  feed.set_list(numbers(count).map(message), 0, () => feed.scrollToBottom(true));
  gui.onclick(node.childByName('say'), () => {
    // Inserted before scrolling, so that the bottom being scrolled to includes the new message.
    feed.insert_one(message(count++));
    feed.scrollToBottom();
  });
  gui.onclick(node.childByName('top'), () => feed.scrollToTop());
}

/**
 * Template for one message. The right-hand form is shifted by 60 the other way and has another
 * background, which tells the two sides apart. The height of 70 is only a start, as the setters
 * replace it.
 */
const Line = ({ name, right = false }: { name: string; right?: boolean }) => (
  <node name={name} width={400} height={70} x={right ? 60 : -60}>
    <Sprite frame={right ? 'ui:row-on' : 'ui:row'} />
    <Text name="txt" width={360} top={20} align="left" left={20} size={size.small} />
  </node>
);

function fillMixed(node: Node): void {
  const list = node.childByName('mixed')!.getComponent(PfScrollView<Message>)!;
  // Shared by both templates, which works because each has a child named txt. As in the feed, the
  // text goes in before its height is read.
  const itemSetter = (cell: TileNode, row: Message) => {
    const text = cell.find('txt')!;
    text.getComponent(Label)!.text = row.text;
    cell.height = text.height + 44;
  };
  // Templates and setters have to be known before setItems brings the rows. The templates lie
  // inside the mixed node and not directly under the sample, hence search in place of childByName.
  list.initDatas({
    host: null,
    itemDatas: ['one', 'other'].map((name) => ({ pfItem: node.search(name)!, itemSetter })),
  });
  list.setItems(numbers(80).map(message));
}

/**
 * The templates sit in the page as ordinary nodes beside the list that uses them. Their names are
 * looked up by ref and by the fill functions, so a renamed node must be renamed there too. The
 * feed's itemPs order gives itemPIdx its meaning: 0 is theirs and 1 is mine.
 */
export default {
  name: byLanguage('翻页', 'Turning'),
  icon: 'ui:icon-book-cover',
  page: (
    <Column>
      <Sample title="EPageListView" note={byLanguage('整页翻动', 'whole pages')} height={376} run={fillPages}>
        <node name="pages" top={56} bottom={10} left={20} right={20}>
          <EPageListView
            item_tpl={ref('plate')}
            listType={listViewType.PAGE}
            itemSettingInfo={{ direction: ListViewDir.Horizontal, row: 2, gap_x: 8, gap_y: 10 }}
          />
          <Plate name="plate" />
          <PageDots bottom={2} />
        </node>
      </Sample>
      <Sample title="PfScrollPageView" note={byLanguage('循环', 'round and round')} height={290} run={fillCarousel}>
        <node name="carousel" top={60} bottom={10} left={90} right={90}>
          <PfScrollPageView
            content={ref('row')}
            itemP={ref('season')}
            isLoopScroll
            changeEffect={CarouselEffect.SCALE_UP}
            maxScale={1.2}
            normalScale={0.8}
          />
          <Mask />
          <node name="row" y={-10}>
            <Plate name="season" />
          </node>
        </node>
        <SignButton name="before" sign="left" x={-300} y={-20} />
        <SignButton name="next" sign="right" x={300} y={-20} />
      </Sample>
      <Sample
        title="PfTileScrollView"
        note={byLanguage('高低不一的消息', 'new messages below')}
        height={480}
        run={fillFeed}
      >
        <node name="feed" top={60} bottom={90} left={20} right={20}>
          <PfTileScrollView itemPs={[ref('theirs'), ref('mine')]} />
          <Line name="theirs" />
          <Line name="mine" right />
        </node>
        <TextButton name="top" text={byLanguage('最早', 'First')} metal="plain" small x={-90} y={-195} />
        <TextButton name="say" text={byLanguage('发言', 'Say')} small x={90} y={-195} />
      </Sample>
      <Sample title="PfScrollView" note={byLanguage('自下而上', 'from the bottom up')} height={400} run={fillMixed}>
        <node name="mixed" top={60} bottom={20} left={20} right={20}>
          <PfScrollView inverted spacing={{ x: 0, y: 6 }} pandingBegin={6} />
          <Line name="one" />
          <Line name="other" right />
        </node>
      </Sample>
    </Column>
  ),
} satisfies Samples;
