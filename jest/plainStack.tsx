import {
  createNavigatorFactory,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { Fragment, type ReactNode } from 'react';

/** Draws all open screens at once, the top one last. */
function Routes({ children }: { children: ReactNode }) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children });
  return (
    <NavigationContent>
      {state.routes.map(({ key }) => (
        <Fragment key={key}>{descriptors[key]?.render()}</Fragment>
      ))}
    </NavigationContent>
  );
}

/** The rules of a stack without its pictures, whose animations would outlive the tests. */
export const PlainStack = createNavigatorFactory(Routes)();
