// History: examinations and evaluations that fall due, dated events, the invasion of the second winter, victories, 1644.
import './invasion'
