import { Pages } from './Pages';
import { SliderContainer } from './SliderContainer';
import { SliderIndicators } from './SliderIndicators';

export { useSlider } from './SliderContext';

export const Slider = Object.assign(Pages, { Container: SliderContainer, Indicators: SliderIndicators });
