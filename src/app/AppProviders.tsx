import { memo, type ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { AnimationProvider, ExpandableImageProvider } from '../components';
import { useParameterizedSelector } from '../store';
import { TranslationAction } from '../store/actions';
import { select } from '../store/selectors';

const LOCALE = 'en';

export const AppProviders = memo(function AppProviders({ children }: { children: ReactNode }) {
  const messages = useParameterizedSelector(select.translations.byLang, LOCALE);

  return (
    // The screens that need the keyboard controller switch it on for themselves.
    <KeyboardProvider enabled={false}>
      <IntlProvider locale={LOCALE} messages={messages} onError={TranslationAction.handleIntlError}>
        <SafeAreaProvider>
          <AnimationProvider>
            <ExpandableImageProvider>{children}</ExpandableImageProvider>
          </AnimationProvider>
        </SafeAreaProvider>
      </IntlProvider>
    </KeyboardProvider>
  );
});
