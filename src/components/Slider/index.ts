import { Container } from './Container';
import { Indicators } from './Indicators';
import { Pages } from './Pages';

export { useSlider } from './SliderContext';

export const Slider = Object.assign(Pages, { Container, Indicators });
