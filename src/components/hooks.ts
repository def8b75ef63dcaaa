import { useEffect, useEffectEvent } from 'react';
import { AppEventBus, type AppEvents } from '@/platform/AppEventBus';
import { onBackKey } from '@/platform/backKey';

/** Hears of an event as long as the component is drawn. */
export function useAppEvent<Name extends keyof AppEvents>(name: Name, handler: (...args: AppEvents[Name]) => void) {
  const hear = useEffectEvent(handler);
  useEffect(() => {
    const subscription = AppEventBus.addListener(name, (...args) => hear(...args));
    return () => subscription.remove();
  }, [name]);
}

/** Takes the back key as long as the component is drawn: for a panel that it closes. */
export function useBackKey(onPress: () => void) {
  const press = useEffectEvent(onPress);
  useEffect(
    () =>
      onBackKey(() => {
        press();
        return true;
      }),
    [],
  );
}
