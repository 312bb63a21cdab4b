/** A list that keeps its place while rows come, as phones scroll it. Each row is 100 high. */
const { PixelRatio, Platform, ScrollView } = require('react-native');

const ROW = 100;
const FRAME_MS = 16;
const isAndroid = Platform.OS === 'android';

const rowsOf = ({ props }) => [props.children].flat().map(row => row?.key);

const drawFrame = list => {
  const firstInSight = Math.floor(list.offset / ROW);
  let end;
  const scroll = () => {
    for (const { y, animated } of list.commands.splice(0)) {
      end = y;
      if (!animated) list.offset = y;
    }
  };

  // There the app's commands go first, before the rows of the same update.
  if (isAndroid) scroll();
  const before = list.rows;
  list.rows = rowsOf(list);
  const place = list.rows.indexOf(before[firstInSight]);
  if (place >= 0 && place !== firstInSight) {
    const { autoscrollToTopThreshold = -1 } = list.props.maintainVisibleContentPosition;
    const unit = isAndroid ? PixelRatio.get() : 1;
    // Keeping the place ends any animation.
    end = list.offset * unit <= autoscrollToTopThreshold ? 0 : undefined;
    list.offset += (place - firstInSight) * ROW;
  }
  if (!isAndroid) scroll();

  list.offset = end ?? list.offset;
  const size = { width: 0, height: 0 };
  const nativeEvent = { contentOffset: { x: 0, y: list.offset }, contentSize: size, layoutMeasurement: size };
  list.props.onScroll({ nativeEvent, timeStamp: Date.now() });
};

const askForFrame = list => {
  if (!list.props.maintainVisibleContentPosition) return;
  clearTimeout(list.frame);
  list.frame = setTimeout(drawFrame, FRAME_MS, list);
};

Object.assign(ScrollView.prototype, {
  componentDidMount() {
    Object.assign(this, { offset: 0, commands: [], rows: rowsOf(this) });
  },
  componentDidUpdate() {
    askForFrame(this);
  },
  getScrollableNode: () => 1,
  scrollTo(command) {
    this.commands.push(command);
    askForFrame(this);
  },
});
