import { Fragment } from 'react'
import { type FramedScreen, openingOf } from './framedScreen'

/** The `screenLayout` of every navigator. A phone has all its screens, so there is nothing to wait for. */
export const frameScreen = ({ route, children }: FramedScreen) => (
  <Fragment key={openingOf(route)}>{children}</Fragment>
)
