import { Column, Row } from './Flex';
import { Footer } from './Footer';
import { Header } from './Header';

export type { HeaderProps } from './Header';

export const Layout = { Footer, Header, Row, Column };
