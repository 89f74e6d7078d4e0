import { Fragment } from 'react'
import { type FramedScreen, openingOf } from './framedScreen'

/** The `screenLayout` of every navigator. */
export const frameScreen = ({ route, children }: FramedScreen) => (
  <Fragment key={openingOf(route)}>{children}</Fragment>
)
